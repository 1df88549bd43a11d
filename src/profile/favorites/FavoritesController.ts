import { observable } from 'mobx'
import { openCharacterChat } from '../../chat/openers'
import { fetchCharacter } from '../../creations/api'
import { guardForbiddenContent } from '../../creations/own/forbiddenContent'
import { isJapaneseLocale, translate } from '../../i18n/translate'
import { removeFavorites } from '../../people/favorites'
import { CharacterRecord } from '../../records/character'
import { setShown } from '../../service/heldRecords'
import { AppController } from '../../session/AppController'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showConfirmDialog } from '../../ui/overlays/confirmDialog'
import { TabController } from '../../ui/panels/TabController'
import { openWorldBookDetail } from '../../worldbooks/openers'
import type { Creation } from '../grids/creationKinds'
import { FavoriteListController, favoriteCharacters, favoriteWorldBooks } from './FavoriteListController'

/** What the user has kept, to be opened again, or to be given up together. */
export class FavoritesController extends AppController {
  readonly characters = this.child(new FavoriteListController(favoriteCharacters('NORMAL')))
  readonly worldBooks = this.child(new FavoriteListController(favoriteWorldBooks))
  readonly sandboxes = this.child(new FavoriteListController(favoriteCharacters('SANDBOX')))
  readonly lists = [this.characters, this.worldBooks, this.sandboxes] as const
  readonly tabs = new TabController(this.lists.length, (previous) => previous !== undefined && this.stopManaging())
  /** The user selects some of them. */
  @observable accessor isManaging = false
  private readonly selectedIds = observable.set<string>()

  override onInit() {
    for (const list of this.lists) void list.loadOnce()
  }

  private get shown(): readonly Creation[] {
    return this.lists[this.tabs.index]?.items ?? []
  }
  get selected() {
    return this.shown.filter(this.isSelected)
  }
  get areAllSelected() {
    return this.shown.length > 0 && this.shown.every(this.isSelected)
  }
  isSelected = ({ id }: Creation) => !!id && this.selectedIds.has(id)
  toggleSelected = ({ id }: Creation) => {
    if (id && !this.selectedIds.delete(id)) this.selectedIds.add(id)
  }
  toggleAll = () => {
    const all = this.areAllSelected ? [] : this.shown.flatMap(({ id }) => id || [])
    this.selectedIds.replace(all)
  }
  toggleManaging = () => {
    if (this.isManaging) this.stopManaging()
    else this.isManaging = true
  }
  private stopManaging() {
    this.isManaging = false
    this.selectedIds.clear()
  }

  open = async (creation: Creation) => {
    if (await guardForbiddenContent(creation, () => this.remove([creation]))) return
    if (!(creation instanceof CharacterRecord)) return openWorldBookDetail(creation, { isShowChatButton: true })
    if (!creation.id) return
    const { error, data } = await whileLoading(fetchCharacter(creation.id))
    if (error) showToast(error.message)
    else if (!this.closed) void openCharacterChat(data ?? creation)
  }
  removeSelected = async () => {
    if (!this.selected.length) return
    const answer = await showConfirmDialog({
      content: translate('cancel_favorites_warning_content'),
      contentStyle: { size: 16, weight: 600 },
      confirmLabel: translate(isJapaneseLocale() ? 'decide' : 'confirm'),
    })
    if (answer === 'confirm') await this.remove(this.selected)
  }
  /** All of one kind. */
  private async remove(creations: readonly Creation[]) {
    const ids = creations.flatMap(({ id }) => id || [])
    if (!ids.length) return
    const source = creations[0] instanceof CharacterRecord ? 'AI_ROLE' : 'WORLD_BOOK'
    const { error } = await whileLoading(removeFavorites(ids, source))
    if (error) return showToast(error.message)
    this.stopManaging()
    showToast(translate('removed_from_favorites_title'))
    for (const creation of creations) setShown(creation, { isCollect: false })
  }
}
