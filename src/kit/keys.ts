/** The key belongs to the Chinese or Japanese that is being composed. WebKit tells of the last one by its code alone. */
export const isComposing = (event: KeyboardEvent) => event.isComposing || event.keyCode === 229
