import { pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'

export const walletPages = pagesOf({
  '/profile_props': {
    load: () => import('./PropsPage'),
    bind: (_, { PropsController }) => register(new PropsController()),
  },
  '/profile_props_about': { load: () => import('./PropsAboutPage') },
  '/points_system_supply_invoice': {
    load: () => import('./BillListPage'),
    bind: (_, { BillListController }) => register(new BillListController()),
  },
})
