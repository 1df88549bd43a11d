/**
 * Use it as the ref of a line without side padding that ends in an ellipsis. A text that is too long is drawn smaller, but
 * not below this share of its size or this number of pixels.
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
      // Slightly smaller than calculated: letters do not shrink exactly in step with their size, and the smallest overflow
      // causes an ellipsis.
      if (share < 1) line.style.fontSize = `${Math.max(leastPixels, size * Math.max(smallest, share * 0.97))}px`
    }
    const sizes = new ResizeObserver(fit)
    sizes.observe(line)
    return () => sizes.disconnect()
  }
/** As far as a title stays readable. */
export const fitLine = fitLineTo(0.7)
