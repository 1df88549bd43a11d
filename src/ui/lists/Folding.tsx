import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { animate } from '../../kit/motion'
import { keepFieldInSight } from '../forms/fieldInSight'
import { screen } from '../theme/scale'
import styles from './Folding.module.css'

interface FoldingProps {
  shown: boolean
  children: ReactNode
  /** Also unfolds when it is first drawn. */
  appears?: boolean
  /** The page moves while it unfolds, so that the last of its neighbours stays in sight. */
  followed?: boolean
}
const timing = { duration: 350, easing: 'ease-out' }

/** Unfolds when it is shown and folds away when it is hidden. The height itself is animated, so that what stands below moves along. */
export function Folding({ shown, children, appears = false, followed = false }: FoldingProps) {
  const box = useRef<HTMLDivElement>(null)
  const wasShown = useRef(shown && !appears)
  const [isThere, setThere] = useState(shown)
  if (shown && !isThere) setThere(true)
  useLayoutEffect(() => {
    if (!box.current || wasShown.current === shown) return
    wasShown.current = shown
    const frames = [{ height: 0, opacity: 0 }, { height: `${box.current.offsetHeight}px` }]
    const motion = animate(box.current, shown ? frames : frames.reverse(), { ...timing, fill: shown ? 'none' : 'forwards' })
    const follow = () => {
      if (box.current?.contains(document.activeElement)) keepFieldInSight()
      // There is more room once the keyboard has closed.
      else if (followed && !screen.keyboardShown) box.current?.parentElement?.lastElementChild?.scrollIntoView({ block: 'nearest' })
    }
    const size = new ResizeObserver(follow)
    if (shown) size.observe(box.current)
    motion.onfinish = () => {
      size.disconnect()
      if (shown) follow()
      else setThere(false)
    }
  }, [shown, followed])
  return (
    isThere && (
      <div ref={box} className={styles.folding} inert={!shown}>
        {children}
      </div>
    )
  )
}
