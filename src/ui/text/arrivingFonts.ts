/** Resolves once the fonts for the texts on the page have loaded. Returns nothing if none is missing. */
export function arrivingFonts() {
  // Forces a layout, because the browser only requests fonts for texts that were laid out.
  void document.body.offsetWidth
  // `document.fonts.ready` is not reliable in WebKit, which also reports a late font as an error until it has loaded. So
  // each font is checked.
  const arriving = Array.from(document.fonts).flatMap(({ status, loaded }) => (/^(loading|error)$/.test(status) ? loaded : []))
  return arriving.length ? Promise.allSettled(arriving) : undefined
}
