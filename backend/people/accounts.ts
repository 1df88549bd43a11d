import { channels, filledText, oneOf, text } from '../frame/checks.ts'
import { rest } from '../frame/rest.ts'
import { knownUser, now, perUser, Refusal, signUp, type User, userOf } from '../frame/users.ts'
import { addPaper } from '../wallet/paper.ts'
import { userRecord } from './records.ts'

interface Account {
  codeRequired: boolean
  codeFilled: boolean
  /** Set while the account waits for its deletion. */
  deletedAt?: number
}
/** After that, an account is deleted for good. */
const respite = 7 * 86_400_000

// The name of an account decides its state from the start, so that each state can be tried and tested.
export const accountOf = perUser<Account>(({ account, returning }) => ({
  codeRequired: account.includes('invited-only'),
  codeFilled: returning || account.includes('has-code'),
  deletedAt: account.includes('frozen') ? Date.now() + respite : undefined,
}))
const isBlocked = (account: string) => account.includes('blocked')

const sources = oneOf('DEVICE', 'LINE', 'APPLEID', 'GOOGLE', 'WECHAT')
const login = { accType: sources, account: filledText, platform: text, country: filledText, channel: channels }

function enter(account: string): { user: User; isNew: boolean } {
  const known = knownUser(account)
  if (known) return { user: known, isNew: false }
  // For trying the app: signs in as a user with an earlier account, without needing its token.
  if (/regular|frozen/.test(account)) return { user: userOf(`token-${account}`) as User, isNew: false }
  return { user: signUp(account), isNew: true }
}

rest('POST', '/v1/login', { body: login, open: true }, ({ body: { account, accType } }) => {
  if (isBlocked(account))
    throw new Refusal(3003, { en: 'This account has been blocked', zh: '该账号已被封禁', ja: 'このアカウントは停止されています' })
  const { user, isNew } = enter(account)
  Object.assign(user.record, { accType, account: `${account.slice(0, 3)}…` })
  const { codeRequired, codeFilled, deletedAt } = accountOf(user)
  const { id, avatar, nickname, gender, createTime, updateTime, version } = user.record
  return {
    id,
    token: user.token,
    avatar,
    nickname: nickname || null,
    gender,
    createTime,
    updateTime,
    version,
    deleted: 0,
    actionType: isNew ? 'SIGNUP' : 'SIGNIN',
    invitationCodeRequired: codeRequired ? 'YES' : 'NO',
    invitationCodeFilled: codeFilled ? 'YES' : 'NO',
    active: deletedAt ? 'FREEZE' : 'ACTIVE',
    freezeTime: deletedAt ?? null,
  }
})

rest('PUT', '/v1/account/restore', {}, (viewer) => {
  accountOf(viewer.user).deletedAt = undefined
  return userRecord(viewer, viewer.user.id)
})

rest('DELETE', '/v1/account/:nickname', {}, ({ user, params }) => {
  if (params.nickname !== user.record.nickname)
    throw new Refusal(1001, { en: 'The user name does not match', zh: '用户名不一致', ja: 'ユーザー名が一致しません' })
  accountOf(user).deletedAt = Date.now() + respite
  user.record.updateTime = now()
})

const builtIn = 'NUVR-73908562'
const sheetsForInvited = 10
rest('GET', '/v1/invitation/verify/:code', { changes: true }, ({ user, params }) => {
  const code = params.code as string
  const account = accountOf(user)
  if (account.codeFilled)
    throw new Refusal(1026, { en: 'You already have an invitation code', zh: '你已填写过邀请码', ja: 'すでに招待コードを入力済みです' })
  if (!/^NUVR-(?:[A-Za-z0-9]{6}|[A-Za-z0-9]{8})$/.test(code) || /^NUVR-0+$/.test(code))
    throw new Refusal(1027, { en: 'This code is not valid', zh: '邀请码无效', ja: '招待コードが正しくありません' })
  if (code !== builtIn && /^NUVR-9+$/.test(code))
    throw new Refusal(1028, { en: 'This code has been used up', zh: '邀请码已用完', ja: '招待コードの使用回数が上限に達しました' })
  account.codeFilled = true
  if (code !== builtIn) addPaper(user, sheetsForInvited)
})
