// The back end sends times as texts: "2025-08-05 14:03:09", also with a "T", a fraction, a "Z" or an offset.
const form = /^(\d{4})-(\d\d)-(\d\d)(?:[ T](\d\d):(\d\d)(?::(\d\d)(?:\.\d+)?)?(Z|[+-]\d\d(?::?\d\d)?)?)?$/i

const monthNames = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
]

function parseDateText(text: string, isUtc: boolean): Date | undefined {
  const [, year, month, day, hour, minute = 0, second = 0, zone = isUtc ? 'Z' : undefined] = form.exec(text) ?? []
  if (!year || (isUtc && !hour)) return
  const parts = [Number(year), Number(month) - 1, Number(day), Number(hour ?? 0), Number(minute), Number(second)] as const
  if (!zone) return new Date(...parts)
  const [, sign, hours = 0, minutes = 0] = /([+-])(\d\d):?(\d\d)?/.exec(zone) ?? []
  const offset = (Number(hours) * 60 + Number(minutes)) * (sign === '-' ? -60_000 : 60_000)
  return new Date(Date.UTC(...parts) - offset)
}

/** The time in milliseconds. A text without a time zone is in UTC. */
export const timeOf = (text = '') => parseDateText(text, true)?.getTime() ?? 0

/**
 * Writes a date text in the phone's time after a pattern of yyyy, MM, dd, HH, mm, ss or their short forms M, d, H, m, s.
 * `isUtc`: a text that names no zone is in UTC. `daysLater`: the day that many days after it. No date gives no text.
 */
export function formatDateText(text: string, pattern: string, { withMonthNames = false, isUtc = false, daysLater = 0 } = {}): string {
  const date = parseDateText(text, isUtc)
  if (!date) return ''
  date.setDate(date.getDate() + daysLater)
  const numbers: Record<string, number> = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    H: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
  }
  return pattern.replace(/yyyy|([MdHms])\1?/g, (token, unit?: string) => {
    if (!unit) return String(date.getFullYear())
    if (withMonthNames && unit === 'M') return monthNames[date.getMonth()] ?? ''
    return String(numbers[unit]).padStart(token.length, '0')
  })
}
