import { observable } from 'mobx'
import { ServerChannel } from '../records/enums'
import { settings } from './settings'
import { readMessageStreamingEnabled, readServerLine, saveMessageStreamingEnabled } from './storedValues'

export const storedServerChannel = (): ServerChannel => ServerChannel.find((channel) => channel === readServerLine()) ?? 'channel0'

/** Settings that apply to every screen. */
class AppConfig {
  readonly releaseChannel = settings.releaseChannel
  /** Built for an app store outside China. */
  readonly isOverseas = ['APP_STORE_OVERSEAS', 'GOOGLE_PLAY'].includes(settings.releaseChannel)
  sdksInitialised = false
  @observable accessor serverChannel: ServerChannel = 'channel0'
  @observable private accessor streaming: boolean | undefined

  get line() {
    return settings.lines[this.serverChannel]
  }
  /** Whether replies of worlds and sandbox characters appear letter by letter. */
  get messageStreamingEnabled() {
    return this.streaming ?? readMessageStreamingEnabled() ?? true
  }
  set messageStreamingEnabled(enabled: boolean) {
    this.streaming = enabled
    saveMessageStreamingEnabled(enabled)
  }
  /** The settings of one user never reach the next. */
  forgetUserSettings() {
    this.streaming = undefined
    saveMessageStreamingEnabled(undefined)
  }
}
export const appConfig = new AppConfig()
