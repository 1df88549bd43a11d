import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { animate } from '../../kit/motion'
import { hapticTap } from '../../phone/haptics'

export interface PopInHandle {
  /** Folds the panel away, and then calls `onDismissed`. */
  close(): void
}

interface ChapterMapPopInProps {
  children: ReactNode
  onDismissed: () => void
  ref?: Ref<PopInHandle>
  className?: string
}

const folded = { transform: 'scaleY(0)' }
const timing = { duration: 350, easing: 'cubic-bezier(0, 0, 0.58, 1)' }

/** A panel that unfolds from its middle. */
export function ChapterMapPopIn({ children, onDismissed, ref, className }: ChapterMapPopInProps) {
  const box = useRef<HTMLDivElement>(null)
  const closing = useRef(false)
  useLayoutEffect(() => {
    animate(box.current, [folded, {}], timing)
  }, [])
  const close = () => {
    if (closing.current || !box.current) return
    closing.current = true
    void hapticTap('light')
    animate(box.current, [{}, folded], { ...timing, fill: 'forwards' }).onfinish = onDismissed
  }
  useImperativeHandle(ref, () => ({ close }))
  return (
    <div ref={box} className={className}>
      {children}
    </div>
  )
}
