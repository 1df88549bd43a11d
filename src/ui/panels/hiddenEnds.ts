/** Reports how much of a scroll view is hidden before and after its visible part, whenever that changes. */
export function followHiddenEnds(view: Element, axis: 'horizontal' | 'vertical', tell: (before: number, behind: number) => void) {
  const look = () => {
    const { scrollLeft, scrollTop, scrollWidth, scrollHeight, clientWidth, clientHeight } = view
    if (axis === 'horizontal') tell(scrollLeft, scrollWidth - clientWidth - scrollLeft)
    else tell(scrollTop, scrollHeight - clientHeight - scrollTop)
  }
  look()
  view.addEventListener('scroll', look, { passive: true })
  const sizes = new ResizeObserver(look)
  for (const part of [view, ...view.children]) sizes.observe(part)
  return () => {
    view.removeEventListener('scroll', look)
    sizes.disconnect()
  }
}
