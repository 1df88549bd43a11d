interface NativeBridge {
  isNativePlatform(): boolean
  getPlatform(): string
}
// The phone's shell puts its bridge on the window before the app's code runs; a browser has none.
const bridge = (globalThis as { Capacitor?: NativeBridge }).Capacitor

export const isNative = !!bridge?.isNativePlatform()
export const platform = (isNative ? bridge?.getPlatform() : 'web') as 'android' | 'ios' | 'web'
