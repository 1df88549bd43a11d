/** When something is drawn in a track that moves, Chromium before 131 jumps back to where the track last came to rest. */
export const losesPlace = Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1]) < 131
