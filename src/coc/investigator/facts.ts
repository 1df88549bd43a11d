import { type TextKey, translate } from '../../i18n/translate'
import type { CocAttribute, CocCreationStep, CocDerivedStat, PersonGender, WealthLevel } from '../../records/enums'
import type { AssetName } from '../../ui/assetNames'

// How an investigator's values are named and drawn.

/** One picture's name is misspelt. */
export const attributeIcon = (attribute: CocAttribute) =>
  `assets/images/player_card/player_card_coc_attributes_${attribute === 'strength' ? 'stength' : attribute}.png` satisfies AssetName

/** All keys but the first were cut at their end. */
export const attributeAbbreviation = (attribute: CocAttribute) =>
  translate(
    attribute === 'strength'
      ? 'player_card_coc_creation_step_attributes_strength_abbreviation'
      : `player_card_coc_creation_step_attributes_${attribute}_abbreviatio`,
  )

const fateCodes = { HP: 'hp', MP: 'mp', SAN: 'san', DB: 'db', Build: 'build', MOV: 'mov' } as const
export const fateIcon = (fate: CocDerivedStat) =>
  `assets/images/player_card/player_card_coc_fate_${fateCodes[fate]}.png` satisfies AssetName
export const fateName = (fate: CocDerivedStat) => translate(`player_card_coc_creation_step_fate_${fateCodes[fate]}`)
export const fateDescription = (fate: CocDerivedStat) => translate(`player_card_coc_creation_step_fate_${fateCodes[fate]}_description`)
export const derivedStatAbbreviation = (fate: CocDerivedStat) =>
  translate(`player_card_coc_creation_step_fate_${fateCodes[fate]}_abbreviatio`)

const wealthNames = { onePoor: 'destitute', poor: 'poor', average: 'average', wealthy: 'wealthy', billionaire: 'rich' } as const
export const wealthName = (level: WealthLevel) => translate(`player_card_coc_review_${wealthNames[level]}`)
const wealthPictures = { onePoor: 'one_poor', poor: 'poor', average: 'average', wealthy: 'wealthy', billionaire: 'billionaire' } as const
export const wealthIcon = (level: WealthLevel) =>
  `assets/images/player_card/player_card_credit_rating_${wealthPictures[level]}.png` satisfies AssetName

const genderNames = { MALE: 'male', FEMALE: 'female', OTHER: 'other' } as const
export const genderName = (gender: PersonGender) => translate(`gender_${genderNames[gender]}`)
export const genderIcon = (gender: PersonGender) =>
  `assets/images/player_card/player_card_gender_${genderNames[gender]}.png` satisfies AssetName
export const smallGenderIcon = (gender: PersonGender) =>
  `assets/images/player_card/player_card_coc_overview_gender_${genderNames[gender]}.png` satisfies AssetName
export const genderButton = (gender: PersonGender, isSelected: boolean) =>
  `assets/images/player_card/player_card_coc_profile_gender_${genderNames[gender]}_${isSelected ? 'selected' : 'unselected'}.png` satisfies AssetName

const snakeCase = (step: CocCreationStep) => (step === 'skillPoint' ? 'skill_point' : step)
/** What a step of the creation is called, and what it asks for. */
export const stepText = (step: CocCreationStep, text: 'title' | 'subtitle') =>
  translate(`player_card_coc_creation_step_${snakeCase(step)}_${text}` satisfies TextKey)
