import type { FirebaseAuthenticationPlugin } from '@capacitor-firebase/authentication'
import { isNative } from './platform'

/** Reached through the bridge alone: the plugin's part for browsers would bring all of Firebase along. */
export async function googleAuthentication() {
  const { registerPlugin } = await import('@capacitor/core')
  const plugin = registerPlugin<FirebaseAuthenticationPlugin>('FirebaseAuthentication')
  // The bridge's object answers to every name, so a promise must not hold it bare.
  return { plugin }
}

/** Signs the phone's Google account out of the app, when one is signed in. */
export async function signOutGoogleAccount() {
  if (!isNative) return
  const { plugin } = await googleAuthentication()
  if ((await plugin.getCurrentUser()).user) await plugin.signOut()
}
