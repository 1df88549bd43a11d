import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { openCharacterChat } from '../../chat/openers'
import { type TextKey, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { toggleFavorite } from '../../people/favorites'
import { NewestPopularSort } from '../../records/enums'
import { newestPopularSortLabel } from '../../records/labels'
import type { WorldBookRecord } from '../../records/worldBook'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { OptionMenuButton } from '../../ui/overlays/OptionMenuButton'
import { openWorldBookDetail } from '../../worldbooks/openers'
import { CollectableTile } from '../cards/CollectableTile'
import { CreationGrid, creationShape } from '../grids/CreationGrid'
import type { Creation } from '../grids/creationKinds'
import { DreamGrid } from '../grids/DreamGrid'
import { ProfileShelves, ShelfPages, type ShownShelf } from '../grids/ProfileShelves'
import { dreamShape } from '../grids/shapes'
import { ProfileHeader } from '../tab/ProfileHeader'
import { ProfileLayout } from '../tab/ProfileLayout'
import { FollowButton } from './FollowButton'
import type { OtherCreationShelf } from './OtherCreationShelf'
import { OtherProfileController } from './OtherProfileController'
import styles from './OtherProfilePage.module.css'

export { OtherProfileController }

const sorts = Object.keys(NewestPopularSort) as NewestPopularSort[]

const SortChip = observer(function SortChip({ shelf }: { shelf: Pick<OtherCreationShelf<Creation>, 'sort' | 'setSort'> }) {
  const label = newestPopularSortLabel(shelf.sort)
  return (
    <OptionMenuButton
      className={styles.sort}
      options={sorts}
      describe={newestPopularSortLabel}
      value={shelf.sort}
      label={`${translate('sort')}: ${label}`}
      trigger={
        <>
          <AssetImage name="assets/images/profile/profile_sort_icon.png" size={14} />
          {label}
        </>
      }
      onSelected={shelf.setSort}
    />
  )
})

/** Why a list has nothing to show. */
function reasonFor({ user }: OtherProfileController, text: TextKey) {
  if (user.blockState === 'BLOCK') return { emptyTitle: translate('content_blocked_user_hidden') }
  return { emptyTitle: translate(user.blockState === 'BLOCKED' ? 'content_blocked_by_user' : text) }
}

interface CreationActions<C> {
  title: TextKey
  empty: TextKey
  open: (creation: C) => unknown
  toggle: (creation: C) => unknown
}
const worldBooks = {
  title: 'world_book',
  empty: 'profile_world_book_empty_des',
  open: (world: WorldBookRecord) => openWorldBookDetail(world, { isShowChatButton: true }),
  toggle: toggleFavorite,
} as const
const characters = {
  title: 'entity_name',
  empty: 'profile_entity_empty_des',
  open: openCharacterChat,
  toggle: toggleFavorite,
} as const

function creations<C extends Creation>(
  profile: OtherProfileController,
  shelf: OtherCreationShelf<C>,
  { title, empty, open, toggle }: CreationActions<C>,
): ShownShelf {
  const pages = (
    <ShelfPages
      shelf={shelf}
      onRetry={profile.refresh}
      shape={creationShape(shelf.kind)}
      empty={() => reasonFor(profile, empty)}
      grid={(list) => (
        <CreationGrid list={list} kind={shelf.kind}>
          {(creation) => <CollectableTile creation={creation} onTap={open} onFavorite={toggle} />}
        </CreationGrid>
      )}
    />
  )
  return { title, shelf, trailing: <SortChip shelf={shelf} />, pages }
}
const dreams = (profile: OtherProfileController): ShownShelf => ({
  title: 'profile_tab_dream_name',
  shelf: profile.dreams,
  pages: (
    <ShelfPages
      shelf={profile.dreams}
      onRetry={profile.refresh}
      shape={dreamShape}
      empty={() => reasonFor(profile, 'profile_dream_empty_des')}
      grid={(list) => <DreamGrid list={list} onTap={profile.dreams.openDream} />}
    />
  ),
})

const Head = observer(function Head({ profile }: { profile: OtherProfileController }) {
  return (
    <div className={styles.head}>
      <ProfileHeader user={profile.user} action={<FollowButton profile={profile} />} />
    </div>
  )
})

/** Another person, and what they have published. */
export default observer(function OtherProfilePage() {
  const profile = useController(OtherProfileController)
  const [shelves] = useState(() => [
    creations(profile, profile.worldBooks, worldBooks),
    creations(profile, profile.characters, characters),
    dreams(profile),
    creations(profile, profile.sandboxes, { ...characters, title: 'profile_tab_sandbox_name' }),
  ])
  const menu = (
    <IconButton icon="assets/images/profile/profile_more.png" label={translate('more_actions')} onPressed={() => void profile.showMenu()} />
  )
  return (
    <ProfileLayout
      user={profile.user}
      background={<AssetImage name="assets/images/profile/other_profile_bg.png" className={styles.background} fit="cover" />}
      leading="back"
      trailing={!profile.isSelf && menu}
      head={<Head profile={profile} />}
      shelves={<ProfileShelves tabs={profile.tabs} shelves={shelves} />}
      list={profile.currentShelf?.currentList}
      onRefresh={profile.refresh}
      onLoad={profile.loadMore}
    />
  )
})
