import type { CapacitorConfig } from '@capacitor/cli'

const config: CapacitorConfig = {
  appId: process.env.APP_ID ?? 'app.nuvra',
  appName: 'Nuvra',
  webDir: 'dist',
  backgroundColor: '#0a0a0e',
  // The app follows the keyboard itself, and a focused input may open it.
  plugins: {
    Keyboard: { resize: 'none' },
    FirebaseAuthentication: { providers: ['google.com', 'apple.com'] },
    // Serves LINE alone.
    SocialLogin: { providers: { google: false, facebook: false, apple: false, twitter: false } },
  },
  ios: { contentInset: 'never' },
}
export default config
