import type { ReactNode } from 'react'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { HighlightedText } from '../text/HighlightedText'
import { type Arrange, usePopover } from './Popover'
import { placeTip } from './placing'
import styles from './TipIcon.module.css'

const arrangeTip: Arrange = (tip, icon, room) => {
  tip.style.maxHeight = ''
  const { left, top, above, arrowLeft } = placeTip(icon, { width: tip.offsetWidth, height: tip.offsetHeight }, room)
  const { style } = tip
  style.left = `${left}px`
  style.top = `${top}px`
  style.maxHeight = above ? '' : `${room.height - room.safeBottom - top - 10}px`
  style.setProperty('--arrow', `${arrowLeft}px`)
  tip.toggleAttribute('data-above', above)
}

interface TipIconProps {
  text?: string
  /** Words of the text that are set in medium weight. */
  highlights?: readonly string[]
  /** Takes the place of the text. */
  children?: ReactNode
  /** What a screen reader calls the icon, where there is no text. */
  label?: string
}

/** A small mark beside a title that explains it in a bubble. */
export function TipIcon({ text = '', highlights = [], children, label = text }: TipIconProps) {
  const { anchor, open, isOpen, popover } = usePopover({
    arrange: arrangeTip,
    className: styles.tip,
    children: (
      <div className={styles.content}>
        {children ?? <HighlightedText text={text} keywords={highlights} color="textDark" weight={500} />}
      </div>
    ),
  })
  return (
    <>
      <PressFade ref={anchor} className={styles.icon} label={label} aria-expanded={isOpen} fingerSized onPressed={open}>
        <AssetImage name="assets/images/common/question_notice.png" size={12} className={styles.question} />
      </PressFade>
      {popover}
    </>
  )
}
