import { pagesOf } from '../kit/navigator'
import { register } from '../kit/registry'

export const communityPages = pagesOf({
  '/activity': {
    load: () => import('./activity/ActivityPage'),
    fromLink: ({ id }) => !!id && { id },
    bind: (args, { ActivityController }) => register(new ActivityController(args)),
  },
  '/scan-code': {
    load: () => import('./codes/ScanCodePage'),
    bind: (_, { ScanCodeController }) => register(new ScanCodeController()),
  },
  '/qq-group-qr-code': { load: () => import('./codes/CommunityQrPage') },
  '/invitation': {
    load: () => import('./invitation/InvitationPage'),
    bind: (_, { InvitationController }) => register(new InvitationController()),
    transition: 'up',
  },
})
