import { notByLink, pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'

export const peoplePages = pagesOf({
  '/block_list_management': {
    load: () => import('./blocking/BlockListPage'),
    bind: (_, { BlockListController }) => register(new BlockListController()),
  },
  '/profile_appeal': {
    load: () => import('./reports/appeal/AppealPage'),
    fromLink: notByLink,
    bind: (creation, { AppealController }) => register(new AppealController(creation)),
  },
  '/share': {
    load: () => import('./share/SharePage'),
    fromLink: notByLink,
    bind: (info, { ShareController }) => register(new ShareController(info)),
    transition: 'up',
    opaque: false,
  },
})
