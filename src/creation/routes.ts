import './openers'
import { nav } from '../kit/navigator'
import { register } from '../kit/registry'

nav.addRoutes({
  '/creation-center-entrance': {
    load: () => import('./center/CreationCenterPage'),
    bind: (_args, { CreationCenterController, CreationContentController }) => {
      register(new CreationCenterController())
      register(new CreationContentController())
    },
    transition: 'up',
  },
  '/creation-center-content': {
    load: () => import('./center/CreationContentPage'),
    bind: (_args, { CreationContentController }) => register(new CreationContentController()),
  },
  '/group_management': {
    load: () => import('./folders/GroupManagementPage'),
    bind: (args, { GroupManagementController }) => register(new GroupManagementController(args)),
  },
  '/format_output': {
    load: () => import('./replyFormat/ResponseFormatPage'),
    bind: (args, { ResponseFormatController }) => register(new ResponseFormatController(args)),
  },
  '/format_output_guide': { load: () => import('./replyFormat/ResponseFormatGuidePage') },
})
