import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { BannerCarousel } from '../../community/banners/BannerCarousel'
import { isChineseLocale, type TextKey, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import { launchExternalUrl } from '../../phone/browser'
import { GroupMenuAction } from '../../records/enums'
import { groupMenuActionLabel } from '../../records/labels'
import { sessionService } from '../../session/SessionService'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { OptionMenuButton } from '../../ui/overlays/OptionMenuButton'
import { assetAddress } from '../../ui/theme/assetAddress'
import { webDocUrl } from '../../ui/web/documents'
import { OwnCard } from '../cards/OwnCard'
import { CreationGrid, creationShape } from '../grids/CreationGrid'
import type { Creation } from '../grids/creationKinds'
import { DreamGrid } from '../grids/DreamGrid'
import { ProfileShelves, ShelfPages, type ShownShelf } from '../grids/ProfileShelves'
import { dreamShape } from '../grids/shapes'
import type { OwnCreationShelf } from './OwnCreationShelf'
import type { OwnDreamShelf } from './OwnDreamShelf'
import { ProfileHeader } from './ProfileHeader'
import { ProfileLayout } from './ProfileLayout'
import styles from './ProfileTab.module.css'
import { ProfileTabController } from './ProfileTabController'

const background = 'assets/images/profile/profile_home_bg.png'
// The main page loads this module before the tab is first opened, and so the picture as well.
new Image().src = assetAddress(background)

const openCommunity = () => (isChineseLocale() ? nav.openRoute('/qq-group-qr-code') : launchExternalUrl(webDocUrl('discord') ?? ''))

const TopActions = observer(function TopActions() {
  const community = isChineseLocale() ? 'assets/images/profile/profile_qq_outline.png' : 'assets/images/profile/profile_discord.png'
  return (
    <div className={styles.actions}>
      <IconButton
        icon="assets/images/icons/icon_scan.png"
        label={translate('profile_scan_code')}
        onPressed={() => nav.openRoute('/scan-code')}
      />
      <IconButton icon={community} label={translate('profile_community')} onPressed={() => void openCommunity()} />
      <IconButton
        icon="assets/images/icons/icon_setting.png"
        label={translate('settings_title')}
        onPressed={() => nav.openRoute('/profile_setting')}
      />
    </div>
  )
})

interface ShortcutProps {
  icon: AssetName
  title: TextKey
  route: '/favorites' | '/profile_props'
}
const Shortcut = observer(function Shortcut({ icon, title, route }: ShortcutProps) {
  return (
    <PressFade className={styles.shortcut} onPressed={() => nav.openRoute(route)}>
      <AssetImage name={icon} size={20} />
      <span>{translate(title)}</span>
    </PressFade>
  )
})

const Banners = observer(function Banners({ profile }: { profile: ProfileTabController }) {
  const { banners, isAnswered } = profile.banners
  return (
    <div className={`${styles.banners} ${isAnswered && !banners.length ? styles.none : ''}`}>
      <div className={styles.strip}>{banners.length ? <BannerCarousel banners={banners} /> : <div className={styles.room} />}</div>
    </div>
  )
})

const EditButton = observer(function EditButton() {
  const open = () => nav.openRoute('/profile_edit_user_info')
  return (
    <IconButton
      className={styles.edit}
      icon="assets/images/icons/icon_edit.png"
      size={18}
      label={translate('profile_edit')}
      onPressed={open}
    />
  )
})

const GroupMenu = observer(function GroupMenu({ onSelected }: { onSelected: (action: GroupMenuAction) => void }) {
  return (
    <OptionMenuButton
      className={styles.groups}
      options={GroupMenuAction}
      describe={groupMenuActionLabel}
      label={translate('profile_groups')}
      trigger={<AssetImage name="assets/images/profile/group_management_icon.png" size={16} />}
      onSelected={onSelected}
    />
  )
})

function creations<C extends Creation>(title: TextKey, shelf: OwnCreationShelf<C>, onRetry: () => unknown): ShownShelf {
  const grid = (
    <ShelfPages
      shelf={shelf}
      onRetry={onRetry}
      shape={creationShape(shelf.kind)}
      empty={() => ({ emptyTitle: translate('profile_empty_list_title') })}
      grid={(list) => (
        <CreationGrid list={list} kind={shelf.kind}>
          {(creation) => <OwnCard creation={creation} onTap={shelf.openCreation} onMenu={shelf.showMenu} />}
        </CreationGrid>
      )}
    />
  )
  return { title, shelf, trailing: <GroupMenu onSelected={shelf.chooseFolderAction} />, pages: grid }
}
const dreams = (shelf: OwnDreamShelf, onRetry: () => unknown): ShownShelf => ({
  title: 'profile_tab_dream_name',
  shelf,
  pages: (
    <ShelfPages
      shelf={shelf}
      onRetry={onRetry}
      shape={dreamShape}
      empty={() => ({ emptyTitle: translate('profile_dream_empty_des') })}
      grid={(list) => <DreamGrid list={list} onTap={shelf.openDream} onMenu={shelf.showMenu} />}
    />
  ),
})

const Head = observer(function Head({ profile }: { profile: ProfileTabController }) {
  return (
    <>
      <ProfileHeader user={sessionService.currentUser} isSelf action={<EditButton />} />
      <Banners profile={profile} />
      <div className={styles.shortcuts}>
        <Shortcut icon="assets/images/profile/profile_favorites_icon.png" title="profile_my_favorites_title" route="/favorites" />
        <Shortcut icon="assets/images/profile/profile_tools_icon.png" title="profile_my_tools_title" route="/profile_props" />
      </div>
    </>
  )
})

/** The last tab of the main page: the user's own corner. */
export default observer(function ProfileTab() {
  const profile = useController(ProfileTabController, () => new ProfileTabController())
  const [shelves] = useState(() => [
    creations('world_book', profile.worldBooks, profile.refresh),
    creations('entity_name', profile.characters, profile.refresh),
    dreams(profile.dreams, profile.refresh),
    creations('profile_tab_sandbox_name', profile.sandboxes, profile.refresh),
  ])
  // This also runs when a page that covered the tab has closed.
  useEffect(() => void profile.refreshUser(), [profile])
  return (
    <ProfileLayout
      user={sessionService.currentUser}
      background={<AssetImage name={background} width="100%" height="100%" fit="cover" />}
      leading="none"
      trailing={<TopActions />}
      head={<Head profile={profile} />}
      shelves={<ProfileShelves tabs={profile.tabs} shelves={shelves} />}
      list={profile.currentShelf?.currentList}
      onRefresh={profile.refresh}
      onLoad={profile.loadMore}
    />
  )
})
