import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { ItemList } from '../lists/grids'
import { RefreshableList } from '../lists/RefreshableList'
import { BottomTabBar, type BottomTabItem } from './BottomTabBar'
import { CategoryTabBar } from './CategoryTabBar'
import { EdgeDragDismissPanel } from './EdgeDragDismissPanel'
import { FadingEdgeScrollView } from './FadingEdgeScrollView'
import styles from './PanelSamples.module.css'
import { PinnedTabs } from './PinnedTabs'
import { SnapPanel } from './SnapPanel'
import { SnapPanelController } from './SnapPanelController'
import { TabController } from './TabController'
import { KeptPage, TabPages } from './TabPages'

const titles = ['World', 'Soulmate', 'Dreams', 'Sandbox', 'Adventures', 'Harbours', 'Lanterns']
const lines = (title: string) => Array.from({ length: 30 }, (_, index) => <p key={index}>{`${title} ${index + 1}`}</p>)

function InnerTabs() {
  const [tabs] = useState(() => new TabController(2))
  return (
    <>
      <CategoryTabBar titles={['Near', 'Far']} controller={tabs} label="Inner" />
      <TabPages
        controller={tabs}
        pages={['Near', 'Far'].map((title) => (
          <div key={title} className={styles.page}>
            {lines(title)}
          </div>
        ))}
      />
    </>
  )
}
const TabSample = observer(function TabSample() {
  const [heard, setHeard] = useState('')
  const [tabs] = useState(() => new TabController(titles.length, (from, to) => setHeard((all) => `${all} ${from ?? '-'}>${to}`)))
  return (
    <section className={styles.frame} aria-label="Tabs">
      <CategoryTabBar titles={titles} controller={tabs} label="Categories" />
      <TabPages
        controller={tabs}
        pages={titles.map((title, index) =>
          index === 1 ? (
            <InnerTabs key={title} />
          ) : (
            <div key={title} className={styles.page}>
              {lines(title)}
            </div>
          ),
        )}
      />
      <output>{heard}</output>
    </section>
  )
})

const mainTabs = ['home', 'chat', 'discover', 'profile'] as const
const items: BottomTabItem[] = mainTabs.map((name) => ({
  icon: <AssetImage name={`assets/images/main/tab_${name}_unselected.png`} height={34} fit="contain" />,
  activeIcon: <AssetImage name={`assets/images/main/tab_${name}_selected.png`} height={34} fit="contain" />,
  label: name,
}))
const ShellSample = observer(function ShellSample() {
  const [index, setIndex] = useState(0)
  return (
    <section className={styles.frame} aria-label="Shell">
      {mainTabs.map((name, place) => (
        <KeptPage key={name} shown={place === index}>
          <div className={styles.page}>{lines(name)}</div>
        </KeptPage>
      ))}
      <BottomTabBar items={items} currentIndex={index} onTap={setIndex} backgroundColor="sheet" label="Main" />
    </section>
  )
})

const SnapSample = observer(function SnapSample() {
  const [panel] = useState(() => new SnapPanelController([60, 180, 320]))
  return (
    <section className={styles.frame} aria-label="Panel">
      <PressFade className={styles.picture} label="Collapse" onPressed={panel.snapToLast} />
      <SnapPanel controller={panel}>
        <div className={styles.page}>{lines('Line')}</div>
      </SnapPanel>
    </section>
  )
})

const SideSample = () => {
  const [isOpen, setOpen] = useState(true)
  return (
    <section className={styles.frame} aria-label="Side">
      <PressFade className={styles.chip} onPressed={() => setOpen(true)}>
        Open the side panel
      </PressFade>
      {isOpen && (
        <EdgeDragDismissPanel panelWidth={240} onDismiss={() => setOpen(false)}>
          <div className={styles.side}>Drag me to the right</div>
        </EdgeDragDismissPanel>
      )}
    </section>
  )
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => ({ index }))
const lists = [numbers(300), numbers(3), numbers(120)]
const ProfileSample = observer(function ProfileSample() {
  const [tabs] = useState(() => new TabController(lists.length))
  return (
    <section className={styles.frame} aria-label="Profile">
      <RefreshableList>
        <div className={styles.picture}>Head of the page</div>
        <PinnedTabs
          controller={tabs}
          bar={<CategoryTabBar className={styles.pinned} titles={titles.slice(0, lists.length)} controller={tabs} label="Profile" />}
          pages={lists.map((items, index) => (
            <ItemList key={titles[index]} items={items}>
              {(item) => <p className={styles.line}>{`${titles[index]} ${item.index}`}</p>}
            </ItemList>
          ))}
        />
      </RefreshableList>
    </section>
  )
})

/** Tabs, and panels that are dragged. */
export default function PanelSamples() {
  return (
    <div className={styles.samples}>
      <TabSample />
      <ProfileSample />
      <ShellSample />
      <SnapSample />
      <SideSample />
      <FadingEdgeScrollView>
        <div className={styles.chips}>
          {titles.map((title) => (
            <span key={title} className={styles.chip}>
              {title}
            </span>
          ))}
        </div>
      </FadingEdgeScrollView>
    </div>
  )
}
