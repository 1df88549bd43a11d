import { Refusal, type User } from '../frame/users.ts'

const paperOf = (user: User) => user.record.photoPaper as { limitedCount: number; permanentCount: number }
const tooLittle = { en: 'Not enough photo paper', zh: '相纸不足', ja: '印画紙が足りません' }

/** Spends sheets of photo paper, beginning with those that expire. */
export function spendPaper(user: User, sheets: number) {
  const paper = paperOf(user)
  if (paper.limitedCount + paper.permanentCount < sheets) throw new Refusal(1030, tooLittle)
  const limited = Math.min(paper.limitedCount, sheets)
  paper.limitedCount -= limited
  paper.permanentCount -= sheets - limited
}

/** Sheets that never expire. */
export function addPaper(user: User, sheets: number) {
  paperOf(user).permanentCount += sheets
}
