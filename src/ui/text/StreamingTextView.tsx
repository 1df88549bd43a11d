import { useEffect, useRef } from 'react'
import { Typewriter } from './typewriter'

/** A text that appears letter by letter. If the same text is given again it continues, and another text starts from its first letter. */
export function StreamingTextView({ text }: { text: string }) {
  const place = useRef<HTMLSpanElement>(null)
  const typewriter = useRef<Typewriter>(undefined)
  useEffect(() => {
    if (typewriter.current?.text !== text) {
      typewriter.current = new Typewriter(text, ({ shown }) => {
        if (place.current) place.current.textContent = shown
      })
    }
    const current = typewriter.current
    current.start()
    return () => current.pause()
  }, [text])
  return <span ref={place} />
}
