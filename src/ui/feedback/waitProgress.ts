export const waitTick = 500
/** The tick at which a wait counts as slow, so that it may be left. */
export const slowTick = 30
/** A new tip after so many ticks. */
export const tipTicks = 6

/** Nobody knows how far an image job is, so the figure is made up: it rises quickly at first, then more and more slowly. */
const schedule = [
  { until: 30, every: 1 },
  { until: 90, every: 4 },
  { until: 120, every: 2 },
  { until: 240, every: 4 },
  { until: 312, every: 8 },
]
export const lastProgressTick = 312

/** The progress, from 0 to 0.99, after so many ticks of 500 ms. The end of the job sets it to 1. */
export function waitProgress(ticks: number): number {
  let percent = 0
  let start = 0
  for (const { until, every } of schedule) {
    percent += Math.max(0, Math.floor(Math.min(ticks, until) / every) - Math.floor(start / every))
    start = until
  }
  return percent / 100
}
