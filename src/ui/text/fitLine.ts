/**
 * As the ref of a line that ends in an ellipsis and has no padding at its sides: draws it smaller where it needs more room,
 * down to this share of its size, and never below so many pixels.
 */
export const fitLineTo =
  (smallest: number, leastPixels = 0) =>
  (line: HTMLElement | null) => {
    if (!line) return
    const text = document.createRange()
    text.selectNodeContents(line)
    const fit = () => {
      line.style.fontSize = ''
      const share = line.getBoundingClientRect().width / text.getBoundingClientRect().width
      const size = Number.parseFloat(getComputedStyle(line).fontSize)
      // A hair too little is enough for an ellipsis, and not everywhere do letters shrink in step with their size.
      if (share < 1) line.style.fontSize = `${Math.max(leastPixels, size * Math.max(smallest, share * 0.97))}px`
    }
    const sizes = new ResizeObserver(fit)
    sizes.observe(line)
    return () => sizes.disconnect()
  }
/** As far as a title stays readable. */
export const fitLine = fitLineTo(0.7)
