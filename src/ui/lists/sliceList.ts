/** Cuts a list into runs of a fixed length; the last one may be shorter. */
export function sliceList<T>(source: readonly T[], length: number): T[][] {
  if (length < 1) throw new RangeError(`Invalid value: length is ${length} and must be at least 1`)
  return Array.from({ length: Math.ceil(source.length / length) }, (_, run) => source.slice(run * length, (run + 1) * length))
}
