// Everything that differs between builds. Each value can be set when building, as a VITE_ variable of the same name.

import { parseAddress } from '../kit/text'
import { ReleaseChannel, type ServerChannel } from '../records/enums'

const env = import.meta.env as Record<string, string | undefined>

/** One of the two sets of addresses under which the service can be reached. Users can switch to the other one. */
interface ServerLine {
  rest: string
  /** REST calls that the real-time host serves. */
  socketApi: string
  socket: string
}
// Without an address of its own, the back end is where the page comes from.
const home = env.VITE_BACK_END ? new URL(env.VITE_BACK_END) : globalThis.location
const { protocol = 'http:', hostname = 'localhost', port = '8787', origin = '' } = home ?? {}
// In development the back end serves the app itself, and its second line listens on the next port.
const secondLine = `${protocol}//${hostname}:${Number(port) + 1}`
const line = (name: string, address: string): ServerLine => ({
  rest: env[`VITE_${name}_REST`] ?? address,
  socketApi: env[`VITE_${name}_SOCKET_API`] ?? address,
  socket: env[`VITE_${name}_SOCKET`] ?? address.replace(/^http/, 'ws'),
})

const webBase = env.VITE_WEB_BASE ?? origin
export const inWebBase = (path: string) => parseAddress(path, webBase)?.href ?? path

export const settings = {
  releaseChannel: ReleaseChannel.find((channel) => channel === env.VITE_RELEASE_CHANNEL) ?? 'ANDROID_MARKET_CN',
  lines: { channel0: line('LINE0', origin), channel1: line('LINE1', secondLine) } satisfies Record<ServerChannel, ServerLine>,
  webBase,
  /** The service's documents that have one address for all languages, or two. */
  documents: {
    homePage: env.VITE_HOME_PAGE ?? inWebBase('/welcome'),
    legalNotice: env.VITE_LEGAL_NOTICE ?? inWebBase('/legal-notice'),
    creationRules: env.VITE_CREATION_RULES ?? inWebBase('/creation-rules'),
    publishGuide: env.VITE_PUBLISH_GUIDE ?? inWebBase('/publish-guide'),
    community: env.VITE_COMMUNITY ?? inWebBase('/community'),
    japaneseCommunity: env.VITE_COMMUNITY_JA ?? inWebBase('/community-ja'),
  },
  storePages: {
    APP_STORE_MAINLAND: env.VITE_STORE_MAINLAND,
    APP_STORE_OVERSEAS: env.VITE_STORE_OVERSEAS,
    GOOGLE_PLAY: env.VITE_GOOGLE_PLAY,
  } as Partial<Record<ReleaseChannel, string>>,
  /** Where the app can be downloaded by hand. */
  downloadPage: env.VITE_DOWNLOAD_PAGE ?? `${origin}/download`,
  /** The package that is offered outside China. */
  packageAddress: env.VITE_PACKAGE_ADDRESS ?? `${origin}/files/nuvra.apk`,

  /** Numbers of the players' two groups; the pictures of their codes are drawn with the same values. */
  communityGroups: [env.VITE_COMMUNITY_GROUP1 ?? '000000001', env.VITE_COMMUNITY_GROUP2 ?? '000000002'],

  /** Where users write to. */
  supportMail: env.VITE_SUPPORT_MAIL ?? 'support@nuvra.example',
  /** Under which the service is filed in China. */
  filingNumber: env.VITE_FILING_NUMBER ?? '京ICP备00000000号',

  attributionKey: env.VITE_ATTRIBUTION_KEY ?? '',
  appStoreId: env.VITE_APP_STORE_ID ?? '',
  wechatAppId: env.VITE_WECHAT_APP_ID ?? '',
  lineChannelId: env.VITE_LINE_CHANNEL_ID ?? '',
  universalLink: env.VITE_UNIVERSAL_LINK ?? '',
}
