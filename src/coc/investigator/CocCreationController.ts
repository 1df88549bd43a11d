import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { CocCreationStep } from '../../records/enums'
import type { PlayerCard } from '../../records/playerCard'
import { everyPage } from '../../service/api/lists'
import { mapData } from '../../service/api/result'
import { tellSaved } from '../../service/heldRecords'
import { FormController } from '../../session/FormController'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { askToDiscard } from '../../ui/overlays/discardQuestion'
import { fetchPlayerCardPage, savePlayerCard } from '../api'
import type { CocCreationArgs } from '../openers'
import { newInvestigator, sendNewCard } from '../sendNewCard'
import { CocAttributesStepController } from './CocAttributesStepController'
import type { CocCreationStepController } from './CocCreationStepController'
import { CocItemsStepController } from './CocItemsStepController'
import { CocProfileStepController } from './CocProfileStepController'
import { CocSkillPointStepController } from './CocSkillPointStepController'
import { CocSkillStepController } from './CocSkillStepController'
import { finishedCard, isRolled, workingCard } from './card'

export const moveTime = 350
const lastIndex = CocCreationStep.length - 1

/** Creates an investigator step by step, or goes on with the one that was begun. */
export class CocCreationController extends FormController {
  readonly card: PlayerCard
  @observable accessor index = 0
  /** The page that is sliding out, while the next one slides in. */
  @observable accessor leavingIndex: number | undefined
  /** The current step is finishing its work before the next one is shown. */
  @observable accessor isBusy = false
  private readonly args: CocCreationArgs
  private readonly onlyStep: CocCreationStep | undefined
  private endSlide = () => {}
  steps!: ReturnType<CocCreationController['makeSteps']>

  /** With `onlyStep` it shows that step and keeps nothing. */
  constructor(args: CocCreationArgs = {}, onlyStep?: CocCreationStep) {
    super()
    this.args = args
    this.onlyStep = onlyStep
    this.card = workingCard(args.card)
  }
  private makeSteps(card: PlayerCard) {
    return {
      attributes: this.child(new CocAttributesStepController(card)),
      skill: this.child(new CocSkillStepController(card)),
      skillPoint: this.child(new CocSkillPointStepController(card)),
      profile: this.child(new CocProfileStepController(card)),
      item: this.child(new CocItemsStepController(card, isRolled(card))),
    }
  }
  override onInit() {
    const { card, args } = this
    if (!this.onlyStep) this.keepEntered(card.id ? `investigator ${card.id}` : newInvestigator, { '': card })
    // What was begun stays, unless it is finished or replaced.
    if (this.isNew) this.keepWhenLeft()
    this.index = CocCreationStep.indexOf(this.onlyStep ?? (args.card ?? card).step)
    this.steps = this.makeSteps(card)
    if (!this.isNew) {
      const show = () => card.takeSetFieldsOf(workingCard(args.card).copy({ step: card.step }))
      void this.followRecord(() => args.card, show, this.readCard, {
        name: 'player_card_coc_creation_step_profile_name',
        backgroundStory: 'player_card_coc_creation_step_profile_back_story',
        items: 'player_card_coc_items_inventory',
      })
    }
  }

  private readCard = () => mapData(everyPage(fetchPlayerCardPage), (cards) => cards.find(({ id }) => id === this.card.id))
  get isNew() {
    return !this.card.id
  }
  get step(): CocCreationStep {
    return CocCreationStep[this.index] ?? 'attributes'
  }
  get isLastStep() {
    return this.index === lastIndex
  }
  isStepReady(step: CocCreationStep): boolean {
    if (step === 'fate') return this.card.fates.length > 0 && this.card.fates.every(({ value }) => value !== '')
    if (step === 'review') return CocCreationStep.every((other) => other === step || this.isStepReady(other))
    return this.steps[step].isReady
  }
  get isReady() {
    return this.isStepReady(this.step)
  }
  get unfinished() {
    return this.step === 'profile' ? this.steps.profile.unfinished : []
  }

  /** Changes the step without the slide from one page to the next. */
  goToCocStep = (step: CocCreationStep) => {
    this.leavingIndex = undefined
    this.show(CocCreationStep.indexOf(step))
  }
  private show(index: number) {
    this.index = index
    // A draft is continued at the step where it was left.
    if (this.isNew) this.card.step = this.step
  }
  private slideTo(index: number) {
    const leaving = this.index
    this.show(index)
    this.leavingIndex = leaving
    this.endSlide()
    this.endSlide = this.after(moveTime, () => {
      this.leavingIndex = undefined
    })
  }

  /** The button at the bottom. A second tap is ignored while it works. */
  nextCocStep = async () => {
    dismissKeyboard()
    if (!this.isReady || this.isBusy || this.leavingIndex !== undefined) return
    const turn = this.latest('move')
    this.isBusy = true
    try {
      if (this.isLastStep) await this.confirmSubmitPlayerCard()
      else {
        const steps: Partial<Record<CocCreationStep, CocCreationStepController>> = this.steps
        await steps[this.step]?.beforeLeave?.(turn)
        if (turn.current) this.slideTo(this.index + 1)
      }
    } finally {
      if (turn.current) this.isBusy = false
    }
  }
  previousCocStep = () => {
    dismissKeyboard()
    if (this.index === 0) return
    // Going back: what the next step was waiting for no longer counts.
    this.cancel('move')
    this.isBusy = false
    this.slideTo(this.index - 1)
  }

  closeCocCreation = async () => {
    dismissKeyboard()
    const { isNew, card } = this
    if (!(isNew ? isRolled(card) : this.hasChanges)) return this.closeRoute()
    if (!isNew) return askToDiscard(() => this.closeRoute())
    if (this.args.offerDraftOnExit ?? true) return this.offerDraft()
    const answer = await showConfirmDialog({
      title: translate('create_identity_exit_confirm_dialog_title'),
      content: translate('create_identity_exit_confirm_dialog_content'),
      cancelLabel: translate('create_identity_exit_confirm_dialog_cancel'),
      confirmLabel: translate('create_identity_exit_confirm_dialog_continue'),
    })
    if (answer === 'cancel') this.closeRoute()
  }
  private async offerDraft() {
    const answer = await showConfirmDialog({
      content: translate('player_card_coc_creation_saving_draft_notice_title'),
      cancelLabel: translate('player_card_coc_creation_saving_draft_notice_cancel'),
      confirmLabel: translate('player_card_coc_creation_saving_draft_notice_confirm'),
    })
    if (answer === 'confirm') this.keepWhenLeft()
    if (answer) this.closeRoute()
  }
  private closeRoute(result?: boolean) {
    nav.closePageOf(this, result)
  }

  private async confirmSubmitPlayerCard() {
    const { confirmBeforeSubmit } = this.args
    if (confirmBeforeSubmit && !(await confirmBeforeSubmit())) return
    const answer = await showConfirmDialog({ content: translate('player_card_coc_creation_submit_notice') })
    if (answer === 'confirm') await this.submitPlayerCard()
  }
  private saveCard() {
    // Nothing is left out, so what is empty was emptied.
    const card = Object.assign(finishedCard(this.card), { isWhole: true })
    return mapData(savePlayerCard(card), () => card)
  }
  private async submitPlayerCard() {
    const { error } = await whileLoading(
      this.isNew ? sendNewCard(finishedCard(this.card), this.draftId) : this.saveNewest(() => tellSaved(this.saveCard())),
    )
    if (error) return showToast(error.message)
    showToast(translate('save_success'))
    this.forgetEntered()
    this.closeRoute(true)
  }
}
