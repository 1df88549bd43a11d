import { parseAddress } from '../kit/text'
import { ReleaseChannel } from './enums'
import { filled, integer, lenient, oneOf, record, text, yesNo } from './record'

export class Activity extends record({ title: text, introduce: text, language: text, introduceUrl: text, activityId: text }) {}

export class Announcement extends record({ id: text, language: text, title: text, version: integer, content: text }) {}

export class AppVersionInfo extends record({
  content: text,
  createTime: text,
  deleted: yesNo,
  id: text,
  language: text,
  title: text,
  updateTime: text,
  version: integer,
  versionNumber: text,
  buildNumber: text,
  channel: filled(lenient(oneOf(ReleaseChannel)), 'UNKNOWN'),
  miniVersionNumber: text,
}) {}

export class Banner extends record({
  id: text,
  version: integer,
  createTime: text,
  updateTime: text,
  deleted: yesNo,
  image: text,
  name: text,
  language: text,
  /** An in-app link: a route with its arguments as query. */
  route: text,
  startTime: text,
  endTime: text,
  sort: integer,
  showState: text,
}) {
  get routePath() {
    return parseAppLink(this.route)?.pathname ?? ''
  }
  get routeArguments(): Record<string, string> {
    return Object.fromEntries([...(parseAppLink(this.route)?.searchParams ?? [])].filter(([name]) => name))
  }
  equals(other: unknown) {
    const { id, name, image, route } = this
    return other instanceof Banner && id === other.id && name === other.name && image === other.image && route === other.route
  }
}

/** Read as a web address, since older web views do not split addresses of other schemes. */
function parseAppLink(link: string | undefined) {
  return link ? parseAddress(`http://app/${link.replace(/^\//, '')}`) : undefined
}
