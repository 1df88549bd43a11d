import { translate } from '../../i18n/translate'
import { isMap } from '../../kit/json'
import { parseAddress } from '../../kit/text'
import { WebDocKind } from '../../records/enums'
import { homePage, webDocTitle, webDocUrl } from './documents'

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined)
const isDocument = (value: unknown): value is WebDocKind => WebDocKind.some((kind) => kind === value)

function asked(argument: unknown): { address?: string; title?: string } {
  if (isDocument(argument)) return { address: webDocUrl(argument), title: webDocTitle(argument) }
  if (isMap(argument)) return { address: textOf(argument.url), title: textOf(argument.title) }
  return { address: textOf(argument) }
}

/** Only web pages are opened; anything else becomes the service's home page. */
function webAddress(address: string | undefined) {
  const whole = address && !/^[a-z][a-z\d+.-]*:/i.test(address) ? `https://${address}` : address
  const url = whole ? parseAddress(whole) : undefined
  return url && /^https?:$/.test(url.protocol) ? url.href : homePage
}

export function webPageOf(argument: unknown) {
  const { address, title } = asked(argument)
  return { address: webAddress(address), title: title ?? translate('Nuvra') }
}
