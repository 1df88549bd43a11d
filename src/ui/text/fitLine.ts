const smallest = 0.7

/**
 * As the ref of a line that ends in an ellipsis and has no padding at its sides: draws it smaller where it needs more room,
 * as far as it stays readable.
 */
export function fitLine(line: HTMLElement | null) {
  if (!line) return
  const text = document.createRange()
  text.selectNodeContents(line)
  // Whoever wants less motion has short transitions everywhere, and a size on its way cannot be measured.
  line.style.transitionProperty = 'opacity'
  const fit = () => {
    line.style.fontSize = ''
    const share = line.getBoundingClientRect().width / text.getBoundingClientRect().width
    // A hair too little is enough for an ellipsis.
    if (share < 1) line.style.fontSize = `${Math.max(smallest, share * 0.99) * Number.parseFloat(getComputedStyle(line).fontSize)}px`
  }
  const sizes = new ResizeObserver(fit)
  sizes.observe(line)
  return () => sizes.disconnect()
}
