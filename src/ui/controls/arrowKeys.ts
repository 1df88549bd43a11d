import type { KeyboardEvent } from 'react'

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

/** In a group of choices the arrow keys go to the next one and choose it. */
export function chooseByArrows(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key]
  const choices = [...event.currentTarget.querySelectorAll<HTMLElement>('[role="radio"], [role="tab"]')].filter(
    (choice) => !choice.matches(':disabled'),
  )
  const index = choices.indexOf(document.activeElement as HTMLElement)
  if (!step || index < 0) return
  event.preventDefault()
  const next = choices[(index + step + choices.length) % choices.length]
  next?.focus()
  next?.click()
}
