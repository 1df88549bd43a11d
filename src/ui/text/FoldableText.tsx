import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef, useState } from 'react'
import { shownPart } from '../../kit/text'
import { AssetImage } from '../controls/AssetImage'
import { PressFade } from '../controls/PressFade'
import { useSmoothHeight } from '../controls/useSmoothHeight'
import { arrivingFonts } from './arrivingFonts'
import styles from './FoldableText.module.css'
import { type TextLook, themedTextStyle } from './ThemedText'
import { fittingStart } from './textLines'

/** More than anybody can enter in a form. */
const longest = 5000

const iconSize = 12

interface FoldableTextProps extends TextLook {
  text: string
  /** Lines shown while folded. */
  collapsedLines?: number
  className?: string
}

/** The part that is shown while folded; none when all of the text fits. */
function useFoldedPart(text: string, lines: number) {
  const [part, setPart] = useState<string>()
  const measure = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const element = measure.current
    if (!element) return
    const update = () => {
      const [whole, dots] = element.children
      const node = whole?.firstChild
      if (!whole || !dots || !(node instanceof Text)) return setPart(undefined)
      const box = whole.getBoundingClientRect()
      const lineHeight = Number.parseFloat(getComputedStyle(element).lineHeight)
      const isFolded = box.height > lineHeight * (lines + 0.5)
      const right = box.right - dots.getBoundingClientRect().width - iconSize
      setPart(isFolded ? fittingStart(node, { top: box.top, lineHeight, lines, right }) : undefined)
    }
    // The observer also makes the first measurement: it runs after the browser's own layout and before anything is drawn.
    const observer = new ResizeObserver(() => {
      update()
      void arrivingFonts()?.then(update)
    })
    observer.observe(element)
    return () => observer.disconnect()
  }, [text, lines])
  return { part, measure }
}

/** A text of a few lines that unfolds when it is tapped. */
export const FoldableText = observer(function FoldableText(props: FoldableTextProps) {
  const { collapsedLines = 4, className = '', ...look } = props
  const text = shownPart(props.text, longest) ?? ''
  const [expanded, setExpanded] = useState(false)
  const { part, measure } = useFoldedPart(text, collapsedLines)
  const { box, beforeChange } = useSmoothHeight()
  if (!text) return null
  const toggle = () => {
    beforeChange()
    setExpanded(!expanded)
  }
  return (
    <div
      ref={box}
      className={`${styles.box} ${className}`}
      style={{ ...themedTextStyle({ lineHeight: 1.46, ...look }), '--icon': `${iconSize}px` } as object}
    >
      <div ref={measure} className={styles.measure} aria-hidden>
        <div>{text}</div>
        <span>...</span>
      </div>
      {part === undefined ? (
        text
      ) : (
        <PressFade className={styles.fold} aria-expanded={expanded} onPressed={toggle}>
          {expanded ? text : `${part}...`}
          {expanded && <span className={styles.room} />}
          <span className={`${styles.icon} ${expanded ? styles.turned : ''}`}>
            <AssetImage name="assets/images/common/fold.png" size={iconSize} fit="contain" />
          </span>
        </PressFade>
      )}
    </div>
  )
})
