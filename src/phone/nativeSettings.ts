import { platform } from './platform'

/** The app's own page in the phone's settings, where its permissions are. A browser keeps those beside the address. */
export async function openPhoneSettings() {
  if (platform === 'ios') location.assign('app-settings:')
  if (platform !== 'android') return
  const { AndroidSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.openAndroid({ option: AndroidSettings.ApplicationDetails })
}
