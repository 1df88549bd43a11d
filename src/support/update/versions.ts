import { readPackageInfo } from '../../phone/lifecycle'

const form = /^(\d+)\.(\d+)\.(\d+)(?:-([0-9a-z.-]+))?(?:\+[0-9a-z.-]+)?$/i

function compareParts(a: string, b: string): number {
  const numbers = /^\d+$/
  if (numbers.test(a) && numbers.test(b)) return Number(a) - Number(b)
  if (numbers.test(a) !== numbers.test(b)) return numbers.test(a) ? -1 : 1
  return a < b ? -1 : a > b ? 1 : 0
}
/** Compares two semantic versions. Returns nothing if either text is not one. */
export function compareVersions(a: string, b: string): number | undefined {
  const [first, second] = [form.exec(a), form.exec(b)]
  if (!first || !second) return
  for (const place of [1, 2, 3]) {
    const difference = Number(first[place]) - Number(second[place])
    if (difference) return difference
  }
  const [early, late] = [first[4], second[4]]
  if (!early || !late) return early ? -1 : late ? 1 : 0
  const [parts, others] = [early.split('.'), late.split('.')]
  for (let index = 0; index < Math.min(parts.length, others.length); index++) {
    const difference = compareParts(parts[index] as string, others[index] as string)
    if (difference) return difference
  }
  return parts.length - others.length
}
export const appVersionName = async () => (await readPackageInfo()).version

export const isNewerVersion = async (version: string) => (compareVersions(version, await appVersionName()) ?? 0) > 0
