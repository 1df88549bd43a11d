import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { translate } from '../../i18n/translate'
import { runAfterNextFrame, untilUserRests } from '../../kit/frame'
import { useBack, useController } from '../../kit/NavigatorView'
import { nav } from '../../kit/navigator'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { BottomTabBar } from '../../ui/panels/BottomTabBar'
import { KeptPage } from '../../ui/panels/TabPages'
import type { Color } from '../../ui/theme/palette'
import { BrowseController } from '../browse/BrowseController'
import { BrowsePage } from '../browse/BrowsePage'
import { lazyPart } from './LazyPart'
import styles from './MainPage.module.css'
import { MainShellController, mainTab } from './MainShellController'

export { BrowseController, MainShellController }

const MessagesTab = lazyPart(() => import('./MessagesTab'))
const DiscoverTab = lazyPart(() => import('../discover/DiscoverPage'))
const ProfileTab = lazyPart(() => import('../../profile/tab/ProfileTab'))

const pages = [
  { place: mainTab.home, view: <BrowsePage /> },
  { place: mainTab.chat, view: <MessagesTab /> },
  { place: mainTab.discover, view: <DiscoverTab /> },
  { place: mainTab.profile, view: <ProfileTab /> },
]
const barColors: Record<number, Color> = { [mainTab.home]: 'transparent', [mainTab.chat]: 'sheet' }

const icon = (name: AssetName) => <AssetImage name={name} size={24} />
const tab = (name: 'home' | 'chat' | 'discover' | 'profile') => ({
  icon: icon(`assets/images/main/tab_${name}_unselected.png`),
  activeIcon: icon(`assets/images/main/tab_${name}_selected.png`),
  label: translate(`tab_${name}_title`),
})

const CreationButton = observer(function CreationButton() {
  const { newFeatureMark } = useController(MainShellController)
  const open = async () => (await import('../../creations/menu/creationMenu')).openCreationCenter()
  return (
    <PressFade className={styles.creation} pressedOpacity={0.4} label={translate('tab_create')} onPressed={open}>
      <AssetImage
        name={newFeatureMark ? 'assets/images/main/tab_add_new_feature_selected.png' : 'assets/images/main/tab_add_selected.png'}
        size={40}
      />
    </PressFade>
  )
})

const whenIdle = (run: () => void) => {
  if (typeof requestIdleCallback === 'undefined') setTimeout(run, 1500)
  else requestIdleCallback(run, { timeout: 5000 })
}
/** The pages that can be opened from a tab with one tap, the most likely first. They are loaded ahead. */
const nextPages = [
  '/character-chat',
  '/creation-center-entrance',
  '/world-book-detail',
  '/share',
  '/other-profile',
  '/world-book-dnd-chat',
  '/world-book-coc-chat',
  '/search',
  '/profile_setting',
  '/favorites',
  '/profile_props',
  '/interactive',
  '/world-book-recommend-list',
  '/character-recommend-list',
] as const
const ahead = [MessagesTab.preload, DiscoverTab.preload, ProfileTab.preload, ...nextPages.map((name) => () => nav.preload([name]))]
/** What the user opens next waits for nothing. */
async function preloadNext() {
  for (let load = ahead.shift(); load; load = ahead.shift()) {
    await untilUserRests()
    await load().catch(() => {})
  }
}

/** The screen that every signed-in user returns to: four tabs, and the way to create something. */
export default observer(function MainPage() {
  const shell = useController(MainShellController)
  const { currentTab } = shell
  const [shownTab, showTab] = useState(currentTab)
  // The tab bar shows the tap in a frame of its own, as the page may take several.
  useEffect(() => runAfterNextFrame(() => showTab(shell.currentTab)), [shell, currentTab])
  useBack(shell.confirmExitOnBack)
  useEffect(() => {
    const timer = setTimeout(() => whenIdle(preloadNext), 2000)
    return () => clearTimeout(timer)
  }, [])
  const creation = <CreationButton />
  return (
    <div className={styles.page}>
      {pages.map(({ place, view }) => (
        <KeptPage key={place} shown={place === shownTab}>
          <div className={place === mainTab.home ? styles.whole : styles.tab}>{view}</div>
        </KeptPage>
      ))}
      <div className={styles.bar}>
        <BottomTabBar
          label={translate('tab_bar')}
          items={[tab('home'), tab('chat'), { icon: creation, activeIcon: creation, isButton: true }, tab('discover'), tab('profile')]}
          currentIndex={currentTab}
          onTap={shell.onMainTabTapped}
          backgroundColor={barColors[shownTab] ?? 'pageBackground'}
        />
      </div>
    </div>
  )
})
