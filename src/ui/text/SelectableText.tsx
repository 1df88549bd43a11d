import type { ReactNode, Ref } from 'react'
import styles from './SelectableText.module.css'

interface SelectableTextProps {
  children: ReactNode
  ref?: Ref<HTMLDivElement>
  className?: string
}

/** Text that the reader can select, without the phone's own menu over it. */
export function SelectableText({ children, ref, className = '' }: SelectableTextProps) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps the phone's menu away
    <div ref={ref} className={`${styles.selectable} ${className}`} onContextMenu={(event) => event.preventDefault()}>
      {children}
    </div>
  )
}

/** Selects all of a text, as after a long press on its message. */
export function selectWholeText(element: Element | null | undefined) {
  if (element?.isConnected) getSelection()?.selectAllChildren(element)
}
