import { action, observable } from 'mobx'
import { CocSkill, type PlayerCard } from '../../records/playerCard'
import { showToast } from '../../ui/feedback/toast'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { generateCocSkills } from '../api'
import { CocCreationStepController } from './CocCreationStepController'
import { returnPoints } from './card'
import { mostSkills } from './rules'

/** The profession, the skills that come with it, and one of the user's own. */
export class CocSkillStepController extends CocCreationStepController {
  @observable accessor isGenerating = false
  @observable private accessor hasConfirmed: boolean

  constructor(card: PlayerCard) {
    super(card)
    this.hasConfirmed = !!card.career && card.skills.length > 0
  }
  get career() {
    return this.card.career ?? ''
  }
  /** While skills are being loaded, the user has to wait: they would reset points that are spent meanwhile. */
  get isReady() {
    return this.hasConfirmed && !this.isGenerating
  }
  get chosenCount() {
    return this.card.skills.filter(({ isSelected }) => isSelected).length
  }

  setCareer = (career: string) => {
    this.card.career = career
  }
  setCustomSkill = (name: string) => {
    const { customSkill } = this.card
    if (!customSkill) return
    const isSameSkill = customSkill.name.trim() === name.trim()
    customSkill.name = name
    if (!isSameSkill) returnPoints(this.card)
  }
  toggleSkill = (skill: CocSkill) => {
    if (!skill.isSelected && this.chosenCount >= mostSkills) return
    skill.isSelected = !skill.isSelected
    returnPoints(this.card)
  }

  generateSkills = async () => {
    this.hasConfirmed = this.career !== ''
    if (!this.hasConfirmed || this.isGenerating) return
    dismissKeyboard()
    this.isGenerating = true
    const { data, error } = await generateCocSkills(this.career)
    this.isGenerating = false
    if (this.closed) return
    if (error) showToast(error.message)
    else this.offer(data.skillNames)
  }
  @action private offer(names: readonly string[]) {
    this.card.skills = names.map((name) => CocSkill.of({ name }))
    returnPoints(this.card)
  }
}
