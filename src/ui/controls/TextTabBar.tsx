import { useEffect, useRef } from 'react'
import { chooseByArrows } from './arrowKeys'
import { PressFade } from './PressFade'
import { TabIndicator } from './TabIndicator'
import styles from './TextTabBar.module.css'

interface TextTabBarProps {
  titles: readonly string[]
  selected: number
  onSelected: (index: number) => void
  label?: string
  className?: string
}

/** Text tabs that scroll sideways, the chosen one over a short line. */
export function TextTabBar({ titles, selected, onSelected, label, className = '' }: TextTabBarProps) {
  const bar = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const tab = bar.current?.children[selected] as HTMLElement | undefined
    if (!bar.current || !tab) return
    bar.current.scrollTo({ left: tab.offsetLeft - (bar.current.clientWidth - tab.offsetWidth) / 2, behavior: 'smooth' })
  }, [selected])
  return (
    <div ref={bar} className={`${styles.bar} ${className}`} role="tablist" aria-label={label} onKeyDown={chooseByArrows}>
      {titles.map((title, index) => (
        <PressFade
          key={title}
          className={`${styles.tab} ${index === selected ? styles.selected : ''}`}
          role="tab"
          aria-selected={index === selected}
          tabIndex={index === selected ? 0 : -1}
          pressedOpacity={1}
          onPressed={() => onSelected(index)}
        >
          <span className={styles.title}>{title}</span>
          {index === selected && <TabIndicator width={78} color="white" />}
        </PressFade>
      ))}
    </div>
  )
}
