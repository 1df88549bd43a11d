interface NativeBridge {
  isNativePlatform(): boolean
  getPlatform(): string
}
// On phones, the native side defines this object before the app's code runs. In a browser, it does not exist.
const bridge = (globalThis as { Capacitor?: NativeBridge }).Capacitor

export const isNative = !!bridge?.isNativePlatform()
export const platform = (isNative ? bridge?.getPlatform() : 'web') as 'android' | 'ios' | 'web'
