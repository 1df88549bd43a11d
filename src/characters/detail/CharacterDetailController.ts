import { observable, observableRef } from 'mobx'
import { fetchCharacter } from '../../creations/api'
import { fetchDreamPage } from '../../images/dreams/api'
import { dreamChanges } from '../../images/dreams/dreamActions'
import { openDreamDetail } from '../../images/openers'
import { nav } from '../../kit/navigator'
import { toggleFavorite } from '../../people/favorites'
import { openOtherProfile } from '../../people/follows'
import { showReportReasonSheet } from '../../people/reports/reports'
import { shareItem } from '../../people/share/shareInfo'
import { type CharacterRecord, characterOf } from '../../records/character'
import type { DreamRecord } from '../../records/imageJobs'
import { blockedNotice } from '../../records/labels'
import { isYes } from '../../records/record'
import { holdRecords, tellRead } from '../../service/heldRecords'
import { AppController } from '../../session/AppController'
import { showToast } from '../../ui/feedback/toast'
import type { PageStatus } from '../../ui/lists/PagedListController'

/** The page of one character. Several may be open over each other. */
export class CharacterDetailController extends AppController {
  /** The record that the opener shows too. */
  readonly character: CharacterRecord
  @observable accessor status: PageStatus = 'STATUS_CONTENT'
  /** Why there is nothing to show. */
  @observable accessor failure = ''
  /** None until they have arrived. */
  @observableRef accessor dreams: readonly DreamRecord[] | undefined
  @observable accessor hasMoreDreams = false

  /** A character, its id, or what a link brings. */
  constructor(character: unknown) {
    super()
    this.character = characterOf(character)
  }
  override onInit() {
    if (!this.character.id) {
      this.dreams = []
      return
    }
    holdRecords(this, {
      held: () => this.character,
      changed: (record) => this.character.isCopyOf(record) && this.settle(),
      reread: this.reload,
      rereadAfter: ['addDream'],
    })
    this.own(dreamChanges.listen(() => void this.loadDreams()))
    void this.reload()
  }

  get isFavorite() {
    return isYes(this.character.isCollect)
  }
  /** Why the character cannot be kept. */
  get blockedNotice() {
    return blockedNotice(this.character.creator?.blockState)
  }

  /** An answer that is still on its way would bring back what was there before. */
  private settle() {
    this.latest('character')
    this.status = 'STATUS_CONTENT'
  }
  reload = async () => {
    const { id, aiName } = this.character
    const turn = this.latest('character')
    if (!aiName) this.status = 'STATUS_LOADING'
    void this.loadDreams()
    const { error, data } = await fetchCharacter(id)
    if (!turn.current) return
    if (data) tellRead(data)
    if (!error) return this.settle()
    this.whenOnline(() => turn.current && void this.reload())
    if (aiName) return showToast(error.message)
    this.failure = error.message
    this.status = 'STATUS_ERROR'
  }
  private async loadDreams() {
    const turn = this.latest('dreams')
    const { error, data } = await fetchDreamPage(1, { roleId: this.character.id })
    if (!turn.current) return
    if (error) showToast(error.message)
    this.dreams = data?.list ?? this.dreams ?? []
    if (data) this.hasMoreDreams = !!data.hasNextPage
  }

  toggleFavorite = async () => {
    if (this.blockedNotice) return showToast(this.blockedNotice)
    await toggleFavorite(this.character)
  }
  share = () => shareItem(this.character)
  report = () => showReportReasonSheet(this.character.id, 'AI_ROLE')
  openCreator = () => {
    const { creator } = this.character
    if (creator?.id) void openOtherProfile(creator)
  }
  openDream = (dream: DreamRecord, tag: string) => openDreamDetail({ dream, tag })
  openAllDreams = () => nav.openRoute('/character-dream-list', this.character)
}
