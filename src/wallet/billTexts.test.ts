import { beforeAll, expect, test } from 'vitest'
import { switchLanguage } from '../i18n/translate'
import { BillRecord } from '../records/wallet'
import { billAmountText, billTimeText, billTitleText } from './billTexts'

const toldIn = async (language: string, bill: object) => {
  await switchLanguage(new Intl.Locale(language))
  const record = BillRecord.fromJson({ amount: 30, roleSource: 'OTHER', ...bill })
  return [billTitleText(record), billAmountText(record)]
}
beforeAll(() => switchLanguage(new Intl.Locale('en-US')))

test.each<[string, object, string, string]>([
  ['en', { type: 'MEMORY_BANK', roleSource: 'AI_ROLE', aiRole: { aiName: 'Juno' } }, 'Memory Scroll - Juno', '-30'],
  ['ja', { type: 'DREAM', roleSource: 'WORLD_BOOK', worldBook: { name: '灯台' } }, '夢境描き - 灯台', '-30'],
  ['zh', { type: 'ROLE_INCOME', roleSource: 'AI_ROLE' }, '收益-记忆卷轴-', '+30'],
  ['en', { type: 'PHOTO_PAPER', accessoryMap: { count: 12, showState: 'SHOW' } }, 'Kelpra Sheet (x12)', '-30'],
  [
    'en',
    { type: 'INVITATION_INCREASE', accessoryMap: { nickname: ' ', shortId: '77' } },
    'Invited user @77 has successfully registered',
    '+30',
  ],
  ['en', { type: 'INVITATION_INCREASE', accessoryMap: {} }, 'Invited user has successfully registered', '+30'],
  ['zh', { type: 'INVITATION_INCREASE', accessoryMap: {} }, '邀请用户注册成功', '+30'],
])('in %s, %j reads %s, %s', async (language, bill, title, amount) => {
  expect(await toldIn(language, bill)).toEqual([title, amount])
})

test('times come in UTC and are shown in the time of the phone', () => {
  const bill = BillRecord.fromJson({ type: 'DREAM', roleSource: 'OTHER', updateTime: '2024-05-01 08:30:00' })
  const here = new Date(Date.UTC(2024, 4, 1, 8, 30))
  const two = (part: number) => String(part).padStart(2, '0')
  const date = `2024.${two(here.getMonth() + 1)}.${two(here.getDate())}`
  expect(billTimeText(bill)).toBe(`${date} ${two(here.getHours())}:${two(here.getMinutes())}`)
})
