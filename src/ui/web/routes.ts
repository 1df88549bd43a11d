import { pagesOf } from '../../kit/navigator'
import { register } from '../../kit/registry'

export const webPages = pagesOf({
  '/web': {
    load: () => import('./WebPage'),
    fromLink: ({ url = '', title }) => ({ url, title }),
    bind: (argument, { WebPageController }) => register(new WebPageController(argument)),
  },
})
