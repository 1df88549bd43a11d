import { pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'

export const walletPages = pagesOf({
  '/profile_props': {
    load: () => import('./ItemsPage'),
    bind: (_, { ItemsController }) => register(new ItemsController()),
  },
  '/profile_props_about': { load: () => import('./ItemsAboutPage') },
  '/points_system_supply_invoice': {
    load: () => import('./BillListPage'),
    bind: (_, { BillListController }) => register(new BillListController()),
  },
})
