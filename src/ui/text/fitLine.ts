const smallest = 0.7

/** As the ref of a line that ends in an ellipsis: draws it smaller where it needs more room, as far as it stays readable. */
export function fitLine(line: HTMLElement | null) {
  if (!line) return
  const fit = () => {
    line.style.fontSize = ''
    const { clientWidth, scrollWidth } = line
    if (scrollWidth <= clientWidth) return
    const share = Math.max(smallest, (clientWidth - 1) / scrollWidth)
    line.style.fontSize = `${share * Number.parseFloat(getComputedStyle(line).fontSize)}px`
  }
  const sizes = new ResizeObserver(fit)
  sizes.observe(line)
  return () => sizes.disconnect()
}
