/** The key press belongs to Chinese or Japanese text that is still being composed. WebKit marks the last one only by the code 229. */
export const isComposing = (event: KeyboardEvent) => event.isComposing || event.keyCode === 229
