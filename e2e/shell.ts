/**
 * Stands in for the native side of Capacitor in a browser page, so that the app runs as on Android
 * or iOS. fakeShell sets the globals by which Capacitor knows its platform and keeps the listeners
 * that the app registers. A test then works through the fields of Bridged on window: it raises
 * events with tell, lets slow reads through with openStore, and sees from the rest what the app
 * has done. Both stores lie in localStorage and so outlast a reload.
 */
interface Shell {
  platform: 'android' | 'ios'
  /** The link that has opened the app. */
  link?: string
  /** The secure store answers only after `openStore`. */
  isStoreSlow?: boolean
}
export interface Bridged extends Window {
  tell: (event: string, data?: object) => void
  openStore: () => void
  hasLeft?: boolean
  isUncovered?: boolean
  /** The addresses of what was downloaded, by the files' names. */
  downloaded: Record<string, string>
}
type Options = Record<'key' | 'value' | 'prefixedKey' | 'data' | 'url' | 'path', string>

/** The native side of the app, with the few plugins that matter here. Calls to others fail. */
export function fakeShell({ platform, link, isStoreSlow }: Shell) {
  // One listener for each event name, whatever the plugin: a later one replaces the one before.
  const listeners = new Map<string, (data: object) => void>()
  const shell = window as unknown as Bridged
  shell.downloaded = {}
  // The function given to a promise runs at once, so openStore exists before the app can ask for
  // anything.
  const storeOpens = new Promise<void>((open) => {
    shell.openStore = open
    if (!isStoreSlow) open()
  })
  shell.tell = (event, data = {}) => listeners.get(event)?.(data)
  const plugins: Record<string, Record<string, (options: Options) => unknown>> = {
    SecureStorage: {
      // Reads wait for the store to open, while writing and removing do not.
      async internalGetItem({ prefixedKey }) {
        await storeOpens
        return { data: localStorage.getItem(prefixedKey) }
      },
      internalSetItem: ({ prefixedKey, data }) => localStorage.setItem(prefixedKey, data),
      internalRemoveItem: ({ prefixedKey }) => localStorage.removeItem(prefixedKey),
    },
    Preferences: {
      keys: () => ({ keys: Object.keys(localStorage) }),
      get: ({ key }) => ({ value: localStorage.getItem(key) }),
      set: ({ key, value }) => localStorage.setItem(key, value),
      remove: ({ key }) => localStorage.removeItem(key),
    },
    App: { getInfo: () => ({ version: '1.0.0' }), minimizeApp: () => (shell.hasLeft = true) },
    SplashScreen: { hide: () => (shell.isUncovered = true) },
    Filesystem: {
      readdir: () => ({ files: [] }),
      getUri: ({ path }) => ({ uri: `/_capacitor_file_/${path}` }),
      // Keeps the bare name: "a/cat.png.part" is filed as "cat.png". That is why rename has
      // nothing to do.
      downloadFile: ({ url, path }) => (shell.downloaded[path.replace(/^.*\/|\.part$/g, '')] = url),
      rename: () => {},
    },
    AppsFlyerPlugin: { initSDK: () => ({}), startSDK: () => shell.tell('udl_callback', { deepLink: { link } }) },
  }
  // Capacitor sends methods marked as promise to nativePromise, and addListener, which has no
  // mark, to nativeCallback.
  const methodsOf = (name: string) => Object.keys(plugins[name] ?? {}).map((method) => ({ name: method, rtype: 'promise' }))
  Object.assign(window, platform === 'ios' ? { webkit: { messageHandlers: { bridge: {} } } } : { androidBridge: {} }, {
    Capacitor: {
      isNativePlatform: () => true,
      getPlatform: () => platform,
      convertFileSrc: (uri: string) => uri,
      PluginHeaders: Object.keys(plugins).map((name) => ({ name, methods: [{ name: 'addListener' }, ...methodsOf(name)] })),
      nativePromise: async (name: string, method: string, options: never) => plugins[name]?.[method]?.(options),
      nativeCallback: async (_name: string, _method: string, { eventName }: { eventName: string }, listener: () => void) =>
        listeners.set(eventName, listener),
    },
  })
}
