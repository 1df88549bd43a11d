import { type ReactNode, useCallback } from 'react'
import { PressFade } from '../controls/PressFade'
import styles from './HintMarkIcon.module.css'
import { type Arrange, usePopover } from './Popover'
import { panelTop } from './placing'

interface HintMarkIconProps {
  /** The mark that is shown in place. */
  mark: ReactNode
  /** What a screen reader calls the mark. */
  label: string
  /** The panel's content. */
  children: ReactNode
  /** The preferred side of the panel. */
  side?: 'up' | 'down'
  /** Between the mark and the panel. */
  gap?: number
  /** From the left edge of the screen. */
  panelLeft?: number
  /** Hides the panel, because there is nothing to explain any more. */
  disabled?: boolean
  className?: string
}

const cornerAndArrow = 16

/** A mark that opens a panel of explanations under or over itself; any tap closes it. */
export function HintMarkIcon(props: HintMarkIconProps) {
  const { mark, label, children, side = 'down', gap = 4, panelLeft = 16, disabled, className = '' } = props
  const arrange: Arrange = useCallback(
    (panel, mark, room) => {
      const { style, dataset } = panel
      style.left = `${panelLeft}px`
      const middle = mark.left + mark.width / 2 - panelLeft
      style.setProperty('--arrow', `${middle}px`)
      // The arrow needs some room on both sides, so there is none near a corner.
      if (middle > cornerAndArrow && middle < panel.offsetWidth - cornerAndArrow) dataset.arrow = 'up'
      else delete dataset.arrow
      const top = panelTop(mark, panel.offsetHeight, gap, side, room)
      if (dataset.arrow && top < mark.top) dataset.arrow = 'down'
      style.top = `${top}px`
    },
    [panelLeft, gap, side],
  )
  const { anchor, open, isOpen, popover } = usePopover({ arrange, closesOnAnyTap: true, fade: 200, className: styles.panel, children })
  return (
    <>
      <PressFade
        ref={anchor}
        className={`${styles.mark} ${className}`}
        label={label}
        aria-expanded={isOpen}
        disabled={disabled}
        fingerSized
        onPressed={open}
      >
        {mark}
      </PressFade>
      {popover}
    </>
  )
}

/** A dark box for the content of a hint. Its arrow points at the mark, if that is above or below the box. */
export const AnchoredPopover = ({ children }: { children: ReactNode }) => <div className={styles.arrowPanel}>{children}</div>
