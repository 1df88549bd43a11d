import { existsSync } from 'node:fs'
import type { CapacitorConfig } from '@capacitor/cli'
import packageInfo from './package.json' with { type: 'json' }

/** Firebase's plugin ends an app that lacks the file with its options. */
const withoutGoogle = (googleFile: string) => (existsSync(googleFile) ? [] : ['@capacitor-firebase/authentication'])
const pluginsBut = (left: string[]) => Object.keys(packageInfo.dependencies).filter((name) => !left.includes(name))

const config: CapacitorConfig = {
  appId: process.env.APP_ID ?? 'app.nuvra',
  appName: 'Nuvra',
  webDir: 'dist',
  backgroundColor: '#0a0a0e',
  plugins: {
    // The app follows the keyboard itself, and a focused input may open it.
    Keyboard: { resize: 'none' },
    FirebaseAuthentication: { providers: ['google.com', 'apple.com'] },
    // Serves LINE alone.
    SocialLogin: { providers: { google: false, facebook: false, apple: false, twitter: false } },
    // The app takes the start screen away as soon as it has drawn the same. With an animation of the plugin's own, Android 12
    // ends an app that is left while it starts.
    SplashScreen: { launchShowDuration: 4000, launchFadeOutDuration: 0 },
    // The app draws behind the phone's bars, whose texts and icons are light whichever look the phone has.
    SystemBars: { style: 'DARK', insetsHandling: 'native', initialViewportFitValueHint: 'cover' },
  },
  android: {
    // Pictures are saved without the latter.
    includePlugins: pluginsBut([...withoutGoogle('android/app/google-services.json'), '@capacitor-community/media']),
    allowMixedContent: process.env.VITE_BACK_END?.startsWith('http:') ?? false,
  },
  ios: {
    contentInset: 'never',
    // The addresses of the phone's settings that the latter plugin carries are not allowed in the App Store.
    includePlugins: pluginsBut([...withoutGoogle('ios/App/App/GoogleService-Info.plist'), 'capacitor-native-settings']),
  },
}
export default config
