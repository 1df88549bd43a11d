import type { FirebaseAuthenticationPlugin, SignInResult } from '@capacitor-firebase/authentication'
import { isNative } from './platform'

/** Calls the plugin through the bridge, because importing its JavaScript would load all of Firebase. */
async function authentication() {
  const { registerPlugin } = await import('@capacitor/core')
  const plugin = registerPlugin<FirebaseAuthenticationPlugin>('FirebaseAuthentication')
  // Wrapped in an object: the plugin has a method of every name, also `then`, so a promise would treat it as another promise.
  return { plugin }
}

export interface ServiceAccount {
  idToken?: string
  /** The user's name and picture at the service. */
  profile?: { nickname?: string; avatar?: string }
}
async function accountFrom(signIn: Promise<SignInResult>): Promise<ServiceAccount | undefined> {
  try {
    const { user, credential } = await signIn
    // The plugin need not stay signed in, whether or not the sign-in to the app succeeds.
    signOutGoogleAccount().catch(() => {})
    const profile = user && { nickname: user.displayName ?? undefined, avatar: user.photoUrl ?? undefined }
    return { idToken: credential?.idToken, profile: profile ?? undefined }
  } catch (error) {
    // The user has cancelled. Older Play services report that as 12501, and Apple as 1001 with a text in the phone's language.
    if (/cancel|^12501\b|AuthorizationError\D+1001\b/i.test((error as Error).message)) return
    throw error
  }
}
/** Returns nothing if the user cancelled. */
export async function askGoogleAccount() {
  const { plugin } = await authentication()
  return accountFrom(plugin.signInWithGoogle())
}
export async function askAppleAccount() {
  const { plugin } = await authentication()
  return accountFrom(plugin.signInWithApple({ scopes: ['email', 'name'] }))
}
export const isPlayServicesError = (error: unknown) => /\b12500\b|no provider dependencies/i.test(String((error as Error)?.message))

/** Signs the phone's Google account out of the app, when one is signed in. */
export async function signOutGoogleAccount() {
  if (!isNative) return
  const { plugin } = await authentication()
  if ((await plugin.getCurrentUser()).user) await plugin.signOut()
}
