import { useEffect, useRef, useState } from 'react'

/** Whether a scrolling box has more to show further down; `end` is an empty element after its content. */
export function useMoreBelow() {
  const box = useRef<HTMLDivElement>(null)
  const end = useRef<HTMLDivElement>(null)
  const [moreBelow, setMoreBelow] = useState(false)
  useEffect(() => {
    if (!box.current || !end.current) return
    const observer = new IntersectionObserver(([entry]) => setMoreBelow(!entry?.isIntersecting), {
      root: box.current,
      rootMargin: '0px 0px 4px',
    })
    observer.observe(end.current)
    return () => observer.disconnect()
  }, [])
  return { box, end, moreBelow }
}
