import { isNative } from './platform'

/** The app's own page in the phone's settings, where its permissions are. A browser keeps those beside the address. */
export async function openPhoneSettings() {
  if (!isNative) return
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App })
}
