/** Settles once the fonts are there that texts on the page still wait for; nothing when none is missing. */
export function arrivingFonts() {
  // Only a text that was laid out asks for its font.
  void document.body.offsetWidth
  // WebKit tells of each font alone, not of all, and calls a late one an error until it comes.
  const arriving = Array.from(document.fonts).flatMap(({ status, loaded }) => (/^(loading|error)$/.test(status) ? loaded : []))
  return arriving.length ? Promise.allSettled(arriving) : undefined
}
