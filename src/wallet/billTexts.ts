import { formatDateText } from '../i18n/dates'
import { textByLocale, translateWithArgs } from '../i18n/translate'
import { isNotBlank } from '../kit/text'
import { billKindLabel } from '../records/labels'
import { UserRecord } from '../records/user'
import type { BillRecord } from '../records/wallet'

export const isIncome = ({ type }: BillRecord) => type !== 'dream' && type !== 'memoryBank' && type !== 'photoPaper'
export const billAmountText = (bill: BillRecord) => `${isIncome(bill) ? '+' : '-'}${bill.amount ?? 0}`
export const billTimeText = ({ updateTime = '' }: BillRecord) => formatDateText(updateTime, 'yyyy.MM.dd HH:mm', { isUtc: true })

/** With the blanks that the sentence needs around the name. */
function invitedName({ accessory }: BillRecord): string {
  const { nickname, shortId } = accessory instanceof UserRecord ? accessory : {}
  const name = isNotBlank(nickname) ? nickname : shortId
  return isNotBlank(name) ? ` @${name} ` : textByLocale(' ', { zh: '', ja: '' })
}
function sourceName({ roleSource, aiRole, worldBook }: BillRecord): string {
  if (roleSource === 'AI_ROLE') return aiRole?.aiName ?? ''
  return roleSource === 'WORLD_BOOK' ? (worldBook?.name ?? '') : ''
}
export function billTitleText(bill: BillRecord): string {
  const { type } = bill
  if (type === 'invitation_increase') return translateWithArgs('points_bill_invitation', invitedName(bill))
  if (type === 'photoPaper') return translateWithArgs('points_bill_photo_paper_title', bill.photoPaperGoods?.count ?? 1)
  return type === 'activityIncrease' ? billKindLabel(type) : billKindLabel(type) + sourceName(bill)
}
