import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef } from 'react'
import { smoothly } from '../../kit/motion'
import { chooseByArrows } from '../controls/arrowKeys'
import { PressFade } from '../controls/PressFade'
import { TabIndicator } from '../controls/TabIndicator'
import styles from './CategoryTabBar.module.css'
import { followHiddenEnds } from './hiddenEnds'
import type { TabController } from './TabController'

const hiddenRest = 4

interface CategoryTabBarProps {
  /** An empty title still gives a tab. */
  titles: readonly string[]
  controller: TabController
  indicatorWidth?: number
  /** Stands beside a tab's title, such as a sign that it is new. */
  markOf?: (index: number) => ReactNode
  label?: string
  /** May set --tab-size, --tab-weight and --tab-color, the colour of the tabs that are not chosen. */
  className?: string
}

/** A row of text tabs for the pages that share its controller. */
export const CategoryTabBar = observer(function CategoryTabBar(props: CategoryTabBarProps) {
  const { titles, controller, indicatorWidth, markOf, label, className = '' } = props
  const { index: chosen } = controller
  const bar = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const tab = bar.current?.children[chosen] as HTMLElement | undefined
    if (!bar.current || !tab) return
    bar.current.scrollTo({ left: tab.offsetLeft - (bar.current.clientWidth - tab.offsetWidth) / 2, behavior: smoothly() })
  }, [chosen])
  useEffect(() => {
    const { current } = bar
    if (!current) return
    return followHiddenEnds(current, 'horizontal', (before, behind) => {
      current.toggleAttribute('data-more-before', before > hiddenRest)
      current.toggleAttribute('data-more-behind', behind > hiddenRest)
    })
  }, [titles.length])
  return (
    <div ref={bar} className={`${styles.bar} ${className}`} role="tablist" aria-label={label} onKeyDown={chooseByArrows}>
      {titles.map((title, index) => (
        <PressFade
          key={index}
          className={`${styles.tab} ${index === chosen ? styles.chosen : ''}`}
          id={controller.idOf(index)}
          role="tab"
          aria-selected={index === chosen}
          tabIndex={index === chosen ? 0 : -1}
          pressedOpacity={1}
          fingerSized
          onPressed={() => controller.select(index)}
        >
          {title}
          {markOf?.(index)}
          {index === chosen && <TabIndicator width={indicatorWidth} />}
        </PressFade>
      ))}
    </div>
  )
})
