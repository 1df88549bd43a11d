import { type TextKey, translate } from '../../i18n/translate'
import { fetchFavoritesPage } from '../../people/favorites'
import type { CharacterMode } from '../../records/enums'
import type { FavoriteItem } from '../../records/favorites'
import type { PageData } from '../../service/api/envelope'
import { mapData } from '../../service/api/result'
import type { HeldRecord } from '../../service/heldRecords'
import { type Creation, type CreationKind, characterKind, worldBookKind } from '../grids/creationKinds'
import { ShelfListController } from '../grids/ShelfListController'

interface FavoriteKind<C extends Creation> extends CreationKind<C> {
  title: TextKey
  recordOf: (item: FavoriteItem) => C | undefined
}
export const favoriteWorldBooks = { ...worldBookKind, title: 'world_book', recordOf: ({ worldBook }: FavoriteItem) => worldBook } as const
export const favoriteCharacters = (mode: CharacterMode) =>
  ({
    ...characterKind(mode),
    title: mode === 'SANDBOX' ? 'profile_tab_sandbox_name' : 'profile_tab_entity_name',
    recordOf: ({ character }: FavoriteItem) => character,
  }) as const

/** The user's favourites of one kind. */
export class FavoriteListController<C extends Creation> extends ShelfListController<C> {
  constructor(readonly kind: FavoriteKind<C>) {
    super()
  }
  override get title() {
    return translate(this.kind.title)
  }
  protected override fetchPage(pageNumber: number) {
    const { source, mode, recordOf } = this.kind
    const toRecords = (page: PageData<FavoriteItem>) => ({ ...page, list: page.list.flatMap((item) => recordOf(item) ?? []) })
    return mapData(fetchFavoritesPage(source, pageNumber, mode), toRecords)
  }
  protected override belongs(record: HeldRecord) {
    return this.kind.includes(record) ? record.isCollect : undefined
  }
}
