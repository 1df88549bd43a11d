import type { AssetName } from '../assetNames'

/** How an option is shown in a list of choices. */
export interface OptionLook {
  label: string
  icon?: AssetName
  /** A second, smaller line, where the choice is confirmed by a button. */
  detail?: string
}
/** Gives an option's label, or its label with more. Asked again when the language changes. */
export type Describe<T> = (option: T) => string | OptionLook

export function lookOf<T>(option: T, describe: Describe<T>): OptionLook {
  const look = describe(option)
  return typeof look === 'string' ? { label: look } : look
}
