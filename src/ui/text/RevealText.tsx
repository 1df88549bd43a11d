import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { arrivingFonts } from './arrivingFonts'
import styles from './RevealText.module.css'
import { linesOf } from './textLines'

const lineTime = 500
const lineDelay = 300
const revealTime = (lineCount: number) => (lineCount > 0 ? (lineCount - 1) * lineDelay + lineTime : 0)

interface RevealTextProps {
  /** Line breaks separate paragraphs. */
  text: string
  onComplete?: () => void
  /** All lines are there at once. */
  finished?: boolean
}

/** A centred, outlined text whose lines slide up into place one after another. */
export function RevealText({ text, onComplete, finished }: RevealTextProps) {
  const box = useRef<HTMLDivElement>(null)
  const [paragraphs, setParagraphs] = useState<string[][]>()
  const whenComplete = useRef(onComplete)
  whenComplete.current = onComplete

  useLayoutEffect(() => setParagraphs(undefined), [text])
  useEffect(() => {
    if (paragraphs) return
    let current = true
    void Promise.resolve(arrivingFonts()).then(() => {
      if (!current || !box.current) return
      const nodes = Array.from(box.current.children, (paragraph) => paragraph.firstChild)
      setParagraphs(nodes.map((node) => (node instanceof Text ? linesOf(node) : [])))
    })
    return () => {
      current = false
    }
  }, [paragraphs])
  useEffect(() => {
    if (!paragraphs) return
    const timer = setTimeout(() => whenComplete.current?.(), revealTime(paragraphs.flat().length))
    return () => clearTimeout(timer)
  }, [paragraphs])

  let index = 0
  return (
    <div ref={box} className={`${styles.box} ${finished ? styles.finished : ''}`}>
      {text
        .split('\n')
        .filter(Boolean)
        .map((paragraph, at) => (
          <p key={at} className={paragraphs ? '' : styles.waiting}>
            {paragraphs?.[at]?.map((line) => (
              <span key={index} className={styles.line} data-text={line} style={{ '--delay': `${index++ * lineDelay}ms` } as CSSProperties}>
                {line}
              </span>
            )) ?? paragraph}
          </p>
        ))}
    </div>
  )
}
