export type CellKey = string | number

export interface Grid {
  columns: number
  /** Between rows and between columns. */
  rowGap: number
  columnGap: number
  /** Cells of one row start at the same height; otherwise each cell goes to the shortest column. */
  aligned: boolean
}
export const oneColumn: Grid = { columns: 1, rowGap: 0, columnGap: 0, aligned: false }
const isSameGrid = (one: Grid, other: Grid) =>
  one.columns === other.columns && one.rowGap === other.rowGap && one.columnGap === other.columnGap && one.aligned === other.aligned

const countForEstimate = 4
/** Browsers may report the same height with tiny differences. */
const sameHeight = 0.05

const firstWhere = (length: number, test: (index: number) => boolean) => {
  let low = 0
  let high = length
  while (low < high) {
    const middle = (low + high) >> 1
    if (test(middle)) high = middle
    else low = middle + 1
  }
  return low
}

/** Calculates where the cells of a list lie. Heights are stored by key, so a cell keeps its own when its index changes. */
export class CellLayout {
  keys: readonly CellKey[] = []
  readonly tops: number[] = []
  readonly columns: number[] = []
  height = 0
  private readonly heights: number[] = []
  /** For each index, the lowest edge of all cells up to it. */
  private reaches: number[] = []
  private readonly measured = new Map<CellKey, number>()
  private estimated = false
  /** From this cell on, places may have changed. */
  private moved = 0

  constructor(
    private grid: Grid = oneColumn,
    private estimate = 50,
  ) {}

  /** Returns false if nothing has changed. The first `kept` keys are known to be the same as before. */
  setCells(keys: readonly CellKey[], grid: Grid = this.grid, kept = 0) {
    if (keys === this.keys && isSameGrid(grid, this.grid)) return false
    const same = isSameGrid(grid, this.grid) ? kept : 0
    this.keys = keys
    this.grid = grid
    this.heights.length = same
    const { measured, estimate, heights } = this
    for (let index = same; index < keys.length; index++)
      heights.push((measured.size ? measured.get(keys[index] as CellKey) : undefined) ?? estimate)
    this.moved = Math.min(this.moved, same)
    this.place()
    return true
  }
  isNewHeight(index: number, height: number) {
    const known = this.measured.get(this.keys[index] ?? '')
    return known === undefined || Math.abs(known - height) > sameHeight
  }
  measure(index: number, height: number) {
    const key = this.keys[index]
    if (key === undefined || !this.isNewHeight(index, height)) return
    this.measured.set(key, height)
    this.heights[index] = height
    this.moved = Math.min(this.moved, index)
  }
  /** Heights have changed since the cells were placed. */
  get isOutdated() {
    return this.moved < this.heights.length
  }
  isMeasured = (index: number) => this.measured.has(this.keys[index] ?? '')
  heightOf = (index: number) => this.heights[index] ?? 0
  topOf = (index: number) => this.tops[index] ?? this.height

  place() {
    if (!this.estimated && this.measured.size >= countForEstimate) this.estimateFromMeasured()
    if (this.grid.columns === 1) this.placeInOneColumn()
    else this.placeInColumns()
    this.moved = this.heights.length
  }
  /** A chat has thousands of cells, so this loop does as little as possible. */
  private placeInOneColumn() {
    const { heights, tops, columns, reaches, moved } = this
    const { rowGap } = this.grid
    let top = moved ? this.endOf(moved - 1) : 0
    let reach = reaches[moved - 1] ?? 0
    for (let index = moved; index < heights.length; index++) {
      const height = heights[index] as number
      tops[index] = top
      columns[index] = 0
      reaches[index] = reach = Math.max(reach, top + height)
      if (height) top += height + rowGap
    }
    this.height = reach
  }
  private placeInColumns() {
    const { grid, heights, tops, columns, reaches } = this
    const ends: number[] = new Array(grid.columns).fill(0)
    let reach = 0
    for (let index = 0; index < heights.length; index++) {
      const column = grid.aligned ? index % grid.columns : ends.indexOf(Math.min(...ends))
      if (grid.aligned && column === 0) ends.fill(Math.max(...ends))
      const top = ends[column] ?? 0
      tops[index] = top
      columns[index] = column
      ends[column] = this.endOf(index)
      reaches[index] = reach = Math.max(reach, top + this.heightOf(index))
    }
    this.height = reach
  }
  /** Where the next cell below may begin. */
  private endOf(index: number) {
    const height = this.heightOf(index)
    return this.topOf(index) + (height && height + this.grid.rowGap)
  }
  /** The cells between two heights, as first index and end. */
  cellsBetween(top: number, bottom: number): [number, number] {
    const { length } = this.keys
    const first = firstWhere(length, (index) => (this.reaches[index] ?? 0) > top)
    return [
      first,
      Math.max(
        first,
        firstWhere(length, (index) => this.topOf(index) >= bottom),
      ),
    ]
  }
  /** Looks near the old index first. */
  indexOf(key: CellKey, near: number) {
    for (let index = Math.max(0, near - 5); index <= near + 5; index++) if (this.keys[index] === key) return index
    return this.keys.indexOf(key)
  }
  private estimateFromMeasured() {
    this.estimated = true
    this.moved = 0
    const sizes = [...this.measured.values()].filter((size) => size > 0)
    if (!sizes.length) return
    this.estimate = sizes.reduce((sum, size) => sum + size) / sizes.length
    const { keys, measured, heights, estimate } = this
    for (let index = 0; index < keys.length; index++) if (!measured.has(keys[index] as CellKey)) heights[index] = estimate
  }
}
