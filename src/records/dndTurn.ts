import { integer, lenient, listOf, nested, number, record, strictList, text, truth } from './record'

// The game master's answer to one turn of DND play. The AI writes this JSON, so it may not fit: reading it can throw, and
// every caller needs a fallback.

export class DndChapterInfo extends record({ isObjectiveComplete: truth, objectiveProgress: lenient(number) }) {}
export class ExploreStateEntry extends record({ name: text, description: text }) {}
export class DndItemEntry extends record({ name: text, quantity: text }) {}
export class NpcDialogEntry extends record({ name: text, dialog: text }) {}
export class DndOptionsModule extends record({ optionsPrompt: text, userChoices: strictList(text) }) {}
export class DndRollCheck extends record({ isNeedsRoll: truth, rollType: text }) {}
export class DndSkillEntry extends record({ name: text, manaCost: integer }) {}
export class DndStatusEntry extends record({ name: text, initial: text, maximum: text }) {}
export class ViolationCheck extends record({ isViolation: truth }) {}

export class DndTurnReply extends record({
  chapterInfo: nested(() => DndChapterInfo),
  dmDialog: text,
  exploreState: listOf(nested(() => ExploreStateEntry)),
  isPlayerDead: truth,
  itemBar: listOf(nested(() => DndItemEntry)),
  npcDialog: listOf(nested(() => NpcDialogEntry)),
  optionsModule: nested(() => DndOptionsModule),
  rollCheck: nested(() => DndRollCheck),
  skillsBar: listOf(nested(() => DndSkillEntry)),
  statusBar: listOf(nested(() => DndStatusEntry)),
  violationCheck: nested(() => ViolationCheck),
}) {
  /** Whether the player may throw the D20. */
  get offersRoll() {
    return this.rollCheck?.isNeedsRoll === true && this.rollCheck.rollType === 'UserRoll'
  }
}
