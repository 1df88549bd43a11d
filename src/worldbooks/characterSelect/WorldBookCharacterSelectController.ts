import { fetchCharacterPage } from '../../characters/api'
import { nav } from '../../kit/navigator'
import type { CharacterRecord } from '../../records/character'
import { listOf } from '../../records/record'
import { FormChanges, partOfWorkBelow } from '../../session/FormChanges'
import { enteredAs } from '../../session/formFields'
import { sessionService } from '../../session/SessionService'
import { PagedListController } from '../../ui/lists/PagedListController'
import { participant } from '../edit/WorldBookContent'

export const mostCharacters = 5

/** Which of the author's own characters take part in a world, in the order of their choice. */
export class WorldBookCharacterSelectController extends PagedListController<CharacterRecord> {
  @enteredAs(listOf(participant)) accessor picked: readonly CharacterRecord[]

  constructor(picked: readonly CharacterRecord[]) {
    super()
    this.picked = picked
  }
  override onInit() {
    new FormChanges(this, partOfWorkBelow('characters'))
    void this.loadOnce()
  }
  protected override fetchPage(pageNumber: number) {
    return fetchCharacterPage(pageNumber, { userId: sessionService.currentUser?.id })
  }
  isPicked(character: CharacterRecord) {
    return this.picked.some((other) => other.equals(character))
  }
  toggle = (character: CharacterRecord) => {
    if (this.isPicked(character)) this.picked = this.picked.filter((other) => !other.equals(character))
    else if (this.picked.length < mostCharacters) this.picked = [...this.picked, character]
  }
  confirm = () => nav.closeRoute([...this.picked])

  create = () => nav.openRoute('/custom-character-info', { complete: this.takeNew })
  private takeNew = (character: CharacterRecord) => {
    nav.closeRoutesUntil(({ name }) => name === '/world-book-character-select')
    this.items = [character, ...this.items]
    this.status = 'STATUS_CONTENT'
    this.toggle(character)
    void this.reread()
  }
}
