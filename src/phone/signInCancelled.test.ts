import { expect, test, vi } from 'vitest'
import { askAppleAccount, askGoogleAccount } from './googleAccount'
import { askWeChatForCode } from './wechat'

const refuse = vi.hoisted(() => ({ message: '' }))
const reject = async () => {
  throw new Error(refuse.message)
}
vi.mock('@capacitor/core', () => ({ registerPlugin: () => ({ signInWithGoogle: reject, signInWithApple: reject }) }))
vi.mock('@capgo/capacitor-wechat', () => ({ CapacitorWechat: { auth: reject } }))

const ways = { google: askGoogleAccount, apple: askAppleAccount, weChat: askWeChatForCode }
const words: [keyof typeof ways, string][] = [
  ['google', 'activity is cancelled by the user.'],
  ['google', '12501: '],
  ['google', 'The user canceled the sign-in flow.'],
  ['apple', 'The web operation was canceled by the user.'],
  ['apple', '未能完成操作。（com.apple.AuthenticationServices.AuthorizationError错误1001。）'],
  ['weChat', 'User cancelled the WeChat operation.'],
  ['weChat', 'Authorization denied.'],
]
test.each(words)('leaving the sign-in with %s is no error: %s', async (way, message) => {
  refuse.message = message
  expect(await ways[way]()).toBeUndefined()
})
test('a sign-in that fails is not taken for a cancelled one', async () => {
  refuse.message = 'The operation couldn’t be completed. (com.apple.AuthenticationServices.AuthorizationError error 1000.)'
  await expect(askAppleAccount()).rejects.toThrow('1000')
})
