import { afterAll, describe, expect, test } from 'vitest'
import { switchLanguage } from '../../i18n/translate'
import { MemoryBank } from '../../records/chat'
import { calendarLine, dateLine, pictureOf, startLine, subjectOf } from './scrollTexts'

const scroll = (more: object) =>
  MemoryBank.fromJson({
    memoryBankState: 'ACTIVE',
    roleSource: 'AI_ROLE',
    subscribeState: 'RENEW',
    createTime: '2026-01-15 12:00:00',
    expireDateTime: '2026-02-27 12:00:00',
    timeLimit: 3,
    ...more,
  })

afterAll(() => switchLanguage(new Intl.Locale('en-US')))
describe.each([
  [
    'en-US',
    'Started on January 15,2026',
    'Expires on February 27,2026',
    'Frozen until March 2,2026',
    'Expires on March 2,2026',
    'Expired on March 2,2026',
  ],
  ['zh-CN', '于2026年1月15日激活', '将于2026年2月27日到期', '冻结至2026年3月2日', '将于2026年3月2日到期', '已于2026年3月2日过期'],
  [
    'ja-JP',
    '2026年1月15日に開始',
    '2026年2月27日に期限が切れます',
    '2026年3月2日まで凍結',
    '2026年3月2日に期限が切れます',
    '2026年3月2日に期限が切れました',
  ],
])('the dates of a scroll in %s', (locale, start, active, frozen, frozenDetails, expired) => {
  test('follow its state', async () => {
    await switchLanguage(new Intl.Locale(locale))
    const [frozenScroll, expiredScroll] = [scroll({ memoryBankState: 'FREEZE' }), scroll({ memoryBankState: 'EXPIRE' })]
    expect([startLine(scroll({})), dateLine(scroll({})), calendarLine(scroll({}))]).toEqual([start, active, active])
    expect([dateLine(frozenScroll), calendarLine(frozenScroll)]).toEqual([frozen, frozenDetails])
    expect([dateLine(expiredScroll), calendarLine(expiredScroll)]).toEqual([expired, expired])
  })
})

test('missing dates leave the words', async () => {
  await switchLanguage(new Intl.Locale('en-US'))
  expect(dateLine(scroll({ memoryBankState: 'FREEZE', timeLimit: null }))).toBe('Frozen until ')
  expect(dateLine(scroll({ expireDateTime: 'soon' }))).toBe('Expires on ')
})
test('a disabled subject shows neither its name nor its picture', () => {
  const disabled = scroll({ roleSource: 'WORLD_BOOK', worldBook: { name: 'Islands', image: 'i.png', verifyState: 'FORBIDDEN' } })
  expect([subjectOf(disabled)?.name, pictureOf(disabled)]).toEqual(['Content Disabled', undefined])
})
