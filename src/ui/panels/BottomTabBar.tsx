import type { ReactNode } from 'react'
import { PressFade } from '../controls/PressFade'
import { type Color, cssColor } from '../theme/palette'
import styles from './BottomTabBar.module.css'

export interface BottomTabItem {
  icon: ReactNode
  activeIcon: ReactNode
  label?: string
  /** The icon is an ordinary button, not a tab. */
  isButton?: boolean
}
interface BottomTabBarProps {
  items: readonly BottomTabItem[]
  currentIndex: number
  /** Also hears a tap on the current tab. */
  onTap: (index: number) => void
  backgroundColor?: Color
  label?: string
}

/** The main tabs at the bottom of the screen, reaching down over what the phone covers there. */
export function BottomTabBar({ items, currentIndex, onTap, backgroundColor = 'transparent', label }: BottomTabBarProps) {
  return (
    <nav className={styles.bar} style={{ background: cssColor(backgroundColor) }} aria-label={label}>
      {items.map((item, index) => {
        const isCurrent = index === currentIndex
        const icon = isCurrent ? item.activeIcon : item.icon
        // biome-ignore-start lint/suspicious/noArrayIndexKey: an item is its place
        if (item.isButton)
          return (
            <div key={index} className={styles.item}>
              {icon}
            </div>
          )
        return (
          <PressFade
            key={index}
            className={styles.item}
            aria-current={isCurrent ? 'page' : undefined}
            pressedOpacity={1}
            onPressed={() => onTap(index)}
          >
            {icon}
            {item.label}
          </PressFade>
        )
        // biome-ignore-end lint/suspicious/noArrayIndexKey: an item is its place
      })}
    </nav>
  )
}
