import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Typewriter } from './typewriter'

interface StreamingTextHandle {
  /** Shows the rest at once. */
  finish(): void
}

interface StreamingTextViewProps {
  text: string
  /** After each letter, so that a list can follow; `done` once all of them are shown, at once for an empty text. */
  onProgress?: (done: boolean) => void
  /** Draws the part shown so far, where plain text is not enough. Without it only one text node changes. */
  children?: (shown: string) => ReactNode
  ref?: Ref<StreamingTextHandle>
}

/** A text that appears letter by letter. The same text given again goes on, another one starts from its first letter. */
export function StreamingTextView({ text, onProgress, children, ref }: StreamingTextViewProps) {
  const place = useRef<HTMLSpanElement>(null)
  const typewriter = useRef<Typewriter>(undefined)
  const latest = useRef({ onProgress, children })
  latest.current = { onProgress, children }
  const [shown, setShown] = useState('')
  useImperativeHandle(ref, () => ({ finish: () => typewriter.current?.finish() }), [])

  useEffect(() => {
    if (typewriter.current?.text !== text) {
      typewriter.current = new Typewriter(text, (step) => {
        if (latest.current.children) setShown(step.shown)
        else if (place.current) place.current.textContent = step.shown
        latest.current.onProgress?.(step.done)
      })
    }
    const current = typewriter.current
    current.start()
    return () => current.pause()
  }, [text])

  return children ? children(shown) : <span ref={place} />
}
