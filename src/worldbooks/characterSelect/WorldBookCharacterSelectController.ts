import { observableRef } from 'mobx'
import { fetchCharacterPage } from '../../characters/api'
import { nav } from '../../kit/navigator'
import type { CharacterRecord } from '../../records/character'
import { sessionService } from '../../session/SessionService'
import { PagedListController } from '../../ui/lists/PagedListController'

export const mostCharacters = 5

/** Which of the author's own characters take part in a world, in the order of their choice. */
export class WorldBookCharacterSelectController extends PagedListController<CharacterRecord> {
  @observableRef accessor picked: readonly CharacterRecord[]

  constructor(picked: readonly CharacterRecord[]) {
    super()
    this.picked = picked
  }
  override onInit() {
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
