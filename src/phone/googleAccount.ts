import type { FirebaseAuthenticationPlugin, SignInResult } from '@capacitor-firebase/authentication'
import { isNative } from './platform'

/** Reached through the bridge alone: the plugin's part for browsers would bring all of Firebase along. */
async function authentication() {
  const { registerPlugin } = await import('@capacitor/core')
  const plugin = registerPlugin<FirebaseAuthenticationPlugin>('FirebaseAuthentication')
  // The bridge's object answers to every name, so a promise must not hold it bare.
  return { plugin }
}

export interface ServiceAccount {
  idToken?: string
  /** What the service calls the user and shows of them. */
  profile?: { nickname?: string; avatar?: string }
}
async function accountFrom(signIn: Promise<SignInResult>): Promise<ServiceAccount | undefined> {
  try {
    const { user, credential } = await signIn
    // Whether it leads to a session or not, the plugin is not to keep it.
    signOutGoogleAccount().catch(() => {})
    const profile = user && { nickname: user.displayName ?? undefined, avatar: user.photoUrl ?? undefined }
    return { idToken: credential?.idToken, profile: profile ?? undefined }
  } catch (error) {
    // 12501 is how older Play services say it, 1001 how Apple does, in the phone's language.
    if (/cancel|^12501\b|AuthorizationError\D+1001\b/i.test((error as Error).message)) return
    throw error
  }
}
/** None when the user thought better of it. */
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
