import type { TextKey } from '../../i18n/translate'
import type { ReleaseChannel, SignInMethod } from '../../records/enums'
import type { AssetName } from '../../ui/assetNames'

const methods: Record<ReleaseChannel, readonly SignInMethod[]> = {
  APP_STORE_MAINLAND: ['weChat', 'appleId', 'google'],
  APP_STORE_OVERSEAS: ['line', 'appleId', 'google'],
  GOOGLE_PLAY: ['line', 'google'],
  APK: ['weChat', 'google', 'device'],
  ANDROID_MARKET_CN: ['weChat', 'google', 'device'],
  UNKNOWN: ['line', 'weChat', 'google'],
}
/** The App Store in China does not allow apps to offer WeChat if it is not installed. */
export const needsWeChatCheck = (channel: ReleaseChannel) => channel === 'APP_STORE_MAINLAND'
export const signInMethodsFor = (channel: ReleaseChannel, hasWeChat: boolean) =>
  methods[channel].filter((method) => method !== 'weChat' || hasWeChat || !needsWeChatCheck(channel))

interface MethodLook {
  label: TextKey
  icon: AssetName
  /** On the white button. */
  firstIcon?: AssetName
}
export const methodLooks: Record<SignInMethod, MethodLook> = {
  weChat: { label: 'login_by_wechat_title', icon: 'assets/images/login/login_wechat.png' },
  google: { label: 'login_by_google_title', icon: 'assets/images/login/login_google.png' },
  appleId: {
    label: 'login_by_apple_id_title',
    icon: 'assets/images/login/login_apple_white.png',
    firstIcon: 'assets/images/login/login_apple_black.png',
  },
  line: { label: 'login_by_line_title', icon: 'assets/images/login/login_line.png' },
  device: { label: 'login_by_device_title', icon: 'assets/images/login/login_device.png' },
}
