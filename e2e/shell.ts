interface Shell {
  platform: 'android' | 'ios'
  /** Opened the app. */
  link?: string
  /** Milliseconds until the secure store answers. */
  patience?: number
}
export type Bridged = Window & { tell: (event: string, data?: object) => void; hasLeft?: boolean; isUncovered?: boolean }

/** What the phone's shell puts under the app, with the few plugins that matter here. The others are refused. */
export function fakeShell({ platform, link, patience = 0 }: Shell) {
  const listeners = new Map<string, (data: object) => void>()
  const shell = window as unknown as Bridged
  shell.tell = (event, data = {}) => listeners.get(event)?.(data)
  const plugins: Record<string, Record<string, (options: { value: string; prefixedKey: string; data: string }) => unknown>> = {
    SecureStorage: {
      async internalGetItem({ prefixedKey }) {
        await new Promise((done) => setTimeout(done, patience))
        return { data: localStorage.getItem(prefixedKey) }
      },
      internalSetItem: ({ prefixedKey, data }) => localStorage.setItem(prefixedKey, data),
      internalRemoveItem: ({ prefixedKey }) => localStorage.removeItem(prefixedKey),
    },
    Preferences: { get: () => ({ value: localStorage.getItem('store') }), set: ({ value }) => localStorage.setItem('store', value) },
    App: { getInfo: () => ({ version: '1.0.0' }), exitApp: () => (shell.hasLeft = true) },
    SplashScreen: { hide: () => (shell.isUncovered = true) },
    AppsFlyerPlugin: { initSDK: () => ({}), startSDK: () => shell.tell('udl_callback', { deepLink: { link } }) },
  }
  const methodsOf = (name: string) => Object.keys(plugins[name] ?? {}).map((method) => ({ name: method, rtype: 'promise' }))
  Object.assign(window, platform === 'ios' ? { webkit: { messageHandlers: { bridge: {} } } } : { androidBridge: {} }, {
    Capacitor: {
      isNativePlatform: () => true,
      getPlatform: () => platform,
      PluginHeaders: Object.keys(plugins).map((name) => ({ name, methods: [{ name: 'addListener' }, ...methodsOf(name)] })),
      nativePromise: async (name: string, method: string, options: never) => plugins[name]?.[method]?.(options),
      nativeCallback: async (_name: string, _method: string, { eventName }: { eventName: string }, listener: () => void) =>
        listeners.set(eventName, listener),
    },
  })
}
