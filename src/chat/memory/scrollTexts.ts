import { formatDateText } from '../../i18n/dates'
import { type TextKey, textByLocale, translate } from '../../i18n/translate'
import type { MemoryBank } from '../../records/chat'

/** The character or world to which the memory belongs. */
export function subjectOf({ roleSource, aiRole, worldBook }: MemoryBank) {
  if (roleSource === 'AI_ROLE')
    return aiRole && { name: aiRole.displayName, picture: aiRole.avatar, isDisabled: aiRole.verifyState === 'FORBIDDEN' }
  if (roleSource === 'WORLD_BOOK')
    return worldBook && { name: worldBook.displayName, picture: worldBook.image, isDisabled: worldBook.verifyState === 'FORBIDDEN' }
}
export function pictureOf(scroll: MemoryBank) {
  const subject = subjectOf(scroll)
  return subject?.isDisabled ? undefined : subject?.picture
}

function dayOf(text: string | undefined, daysLater?: number) {
  const byNumbers = { pattern: 'yyyy年M月d日', withMonthNames: false }
  const { pattern, withMonthNames } = textByLocale({ pattern: 'M d,yyyy', withMonthNames: true }, { zh: byNumbers, ja: byNumbers })
  return formatDateText(text ?? '', pattern, { withMonthNames, isUtc: true, daysLater })
}
const expiryDay = ({ expireDateTime }: MemoryBank) => dayOf(expireDateTime)
/** The memory stays frozen for some days after it has run out. */
const endDay = ({ expireDateTime, timeLimit }: MemoryBank) => (timeLimit === undefined ? '' : dayOf(expireDateTime, timeLimit))

/** English says when last: "Expires on May 5,2026". Chinese and Japanese put the day between two words. */
function withDay(before: TextKey, day: string, after: TextKey) {
  const framed = translate(before) + day + translate(after)
  return textByLocale(translate(after) + day, { zh: framed, ja: framed })
}

export const startLine = ({ createTime }: MemoryBank) => withDay('at', dayOf(createTime), 'activate_title')

/** Until when the memory lasts, in the list. */
export function dateLine(scroll: MemoryBank) {
  if (scroll.memoryBankState !== 'FREEZE') return calendarLine(scroll)
  const [day, frozen] = [endDay(scroll), translate('freeze_to_title')]
  return textByLocale(frozen + day, { ja: day + frozen })
}
/** Until when the memory lasts, on its own page. */
export function calendarLine(scroll: MemoryBank) {
  if (scroll.memoryBankState === 'ACTIVE') return withDay('will_be', expiryDay(scroll), 'due_title')
  if (scroll.memoryBankState === 'FREEZE') return withDay('will_be', endDay(scroll), 'due_title')
  return withDay('expiration_time_prefix_title', endDay(scroll), 'expires_title')
}
