/**
 * Gives the painting tools for a picture: repeatable chance, colour arithmetic, curves and brush
 * strokes, and a canvas with lighting. A sheet owns one main canvas with a spare border around the
 * picture; shapes are first drawn on separate layers of the same size and then laid onto it in raw
 * pixels. Those layers take over the sheet's current transform, so nested placement works alike
 * for direct and layered drawing. Light direction and default rim and shade colours are shared by
 * the shapes of a sheet. Painting over the whole picture comes after the shapes it should affect,
 * and encoding cuts the border away at the end.
 */
export type Pen = OffscreenCanvasRenderingContext2D
export type Point = [x: number, y: number]
export type Draw = (pen: Pen) => void

/** Kept out of the graphics process, where many small layers wait for each other. */
export const blankPen = (width: number, height: number): Pen =>
  new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true }) as Pen

/**
 * A small seeded generator: the same seed and the same order of calls give the same numbers. An
 * extra call anywhere shifts all later results, and so changes the rest of a picture drawn from
 * it.
 */
export class Random {
  private state: number

  constructor(seed: string) {
    let hash = 2166136261
    // Math.imul keeps the product to 32 bits; a plain multiplication would lose its low bits to
    // rounding.
    for (const char of seed) hash = Math.imul(hash ^ (char.codePointAt(0) ?? 0), 16777619)
    this.state = hash >>> 0
  }

  next(): number {
    this.state = (this.state + 0x6d2b79f5) >>> 0
    let t = this.state
    t = Math.imul(t ^ (t >>> 15), t | 1)
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61)
    // The shift by zero makes the value unsigned, and dividing by 2 to the power of 32 puts it in
    // the range from 0 up to but not including 1. The methods below rely on that range.
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }

  between(low: number, high: number): number {
    return low + (high - low) * this.next()
  }

  /**
   * The list must hold at least one item: an empty one yields undefined, which the cast hides from
   * the type checker.
   */
  pick<T>(list: readonly T[]): T {
    return list[Math.floor(this.next() * list.length)] as T
  }

  /**
   * Uses up one number whatever the answer. A probability of 0 never succeeds and 1 always does,
   * because next stays below 1.
   */
  chance(probability: number): boolean {
    return this.next() < probability
  }
}

/**
 * Expects a hash sign and six hex digits. A three-digit colour is not expanded and would end in
 * NaN.
 */
function channels(colour: string): [number, number, number] {
  const hex = colour.slice(1)
  return [0, 2, 4].map((at) => Number.parseInt(hex.slice(at, at + 2), 16)) as [number, number, number]
}

/**
 * Share 0 gives the first colour and 1 the second; keep it within that range so each channel stays
 * two digits. Half way from #000000 to #ffffff is 127.5, rounded to 128, hence #808080. Padding
 * keeps a small channel such as 5 as 05.
 */
export function mix(from: string, to: string, share: number): string {
  const a = channels(from)
  const b = channels(to)
  return `#${a
    .map((value, at) =>
      Math.round(value + ((b[at] ?? 0) - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`
}

export function clear(colour: string, alpha: number): string {
  const [red, green, blue] = channels(colour)
  return `rgba(${red},${green},${blue},${alpha})`
}

export const light = (colour: string, share: number) => mix(colour, '#ffffff', share)
/**
 * Darkens towards a bluish near-black instead of pure black, so a share of 1 gives #05030f.
 */
export const dark = (colour: string, share: number) => mix(colour, '#05030f', share)

/** A soft curve through all points. */
export function trace(pen: Pen | Path2D, points: Point[], closed = true, tension = 0.5): void {
  const count = points.length
  // Neighbours of a closed curve wrap round: with 5 points, index -1 is point 4. An open curve
  // repeats its end points instead.
  const at = (index: number): Point => points[closed ? (index + count) % count : Math.min(count - 1, Math.max(0, index))] as Point
  // The path is not begun here, so several curves can join one path and a Path2D works as well. At
  // least one point is required.
  pen.moveTo(...at(0))
  for (let index = 0; index < (closed ? count : count - 1); index++) {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)]
    // Each control point lies along the line between the neighbours of its end point. Tension 0
    // gives straight sides, 0.5 uses a sixth of that distance and 1 a third, which makes rounder
    // curves.
    const k = tension / 3
    pen.bezierCurveTo(
      from[0] + (to[0] - before[0]) * k,
      from[1] + (to[1] - before[1]) * k,
      to[0] - (after[0] - from[0]) * k,
      to[1] - (after[1] - from[1]) * k,
      to[0],
      to[1],
    )
  }
  if (closed) pen.closePath()
}

/**
 * Only prepares the drawing; nothing is painted until the returned function gets a pen. This lets
 * solid, soft or smudge choose the layer.
 */
export function shape(points: Point[], fill: string | CanvasGradient, tension = 1): Draw {
  return (pen) => {
    pen.beginPath()
    trace(pen, points, true, tension)
    pen.fillStyle = fill
    pen.fill()
  }
}

/** A stroke that swells in the middle and ends in points, as from a brush. */
export function stroke(pen: Pen, points: Point[], width: number, colour: string, head = 0.1, peak = 0.7): void {
  const steps = 18
  const left: Point[] = []
  const right: Point[] = []
  const along = (share: number): Point => {
    const place = share * (points.length - 1)
    // The cap keeps the very end on the last segment. With 4 points, share 0.5 is place 1.5, so
    // segment 1 at t 0.5; share 1 is place 3, so segment 2 at t 1.
    const index = Math.min(points.length - 2, Math.floor(place))
    const t = place - index
    const p = (i: number) => points[Math.min(points.length - 1, Math.max(0, i))] as Point
    const [a, b, c, d] = [p(index - 1), p(index), p(index + 1), p(index + 2)]
    // A Catmull-Rom spline: it passes through b at t 0 and c at t 1, while a and d only bend it.
    const curve = (axis: 0 | 1) =>
      0.5 *
      (2 * b[axis] +
        (c[axis] - a[axis]) * t +
        (2 * a[axis] - 5 * b[axis] + 4 * c[axis] - d[axis]) * t * t +
        (3 * b[axis] - a[axis] - 3 * c[axis] + d[axis]) * t * t * t)
    return [curve(0), curve(1)]
  }
  for (let step = 0; step <= steps; step++) {
    const share = step / steps
    const here = along(share)
    const next = along(Math.min(1, share + 0.02))
    const last = along(Math.max(0, share - 0.02))
    // The direction comes from two samples just before and after this spot. Falling back to 1
    // avoids a division by zero when they coincide.
    const length = Math.hypot(next[0] - last[0], next[1] - last[1]) || 1
    // Half the width at this spot. The start keeps the head share: width 20 and head 0.1 leave 1
    // pixel on either side. A peak below 1 moves the crest of the sine towards the start, to about
    // 0.37 of the way for 0.7. The last factor closes the far end to zero.
    const swell = (head + (1 - head) * Math.sin(Math.PI * share ** peak)) * (1 - share ** 6) * (width / 2)
    const normal: Point = [(-(next[1] - last[1]) / length) * swell, ((next[0] - last[0]) / length) * swell]
    left.push([here[0] + normal[0], here[1] + normal[1]])
    // Added in reverse, so that left followed by right runs once round the outline without
    // crossing over.
    right.unshift([here[0] - normal[0], here[1] - normal[1]])
  }
  pen.beginPath()
  for (const [x, y] of [...left, ...right]) pen.lineTo(x, y)
  pen.closePath()
  pen.fillStyle = colour
  pen.fill()
}

/** Draws softened paint: one blur for all of it, which is far quicker than a filter on each stroke. */
export function smudge(pen: Pen, blur: number, draw: Draw): void {
  const layer = blankPen(pen.canvas.width, pen.canvas.height)
  // The layer takes the pen's transform so that draw can use the same coordinates. The pen's own
  // is then reset for the copy, or the transform would be applied twice. The blur is therefore
  // measured in canvas pixels, whatever the scale.
  layer.setTransform(pen.getTransform())
  draw(layer)
  pen.save()
  pen.resetTransform()
  pen.filter = `blur(${blur}px)`
  pen.drawImage(layer.canvas, 0, 0)
  pen.restore()
}

export interface Look {
  /** Drawn over the shape only, before the light falls on it. */
  inside?: Draw
  rim?: string
  rimWidth?: number
  shade?: string
  /**
   * The distance the shape is shifted to find its dark edge, in canvas pixels. Zero switches the
   * shade off, as a zero rimWidth does for the rim.
   */
  shadeWidth?: number
  blur?: number
  alpha?: number
  /** A shadow or a glow behind the shape. */
  halo?: string
  /**
   * Takes effect only together with halo.
   */
  haloWidth?: number
  mode?: GlobalCompositeOperation
}

/**
 * Spare pixels on each side of the picture, so that blurs and shifted layers have paint to draw on
 * beyond its edge. Picture point 0,0 lies at canvas pixel 48,48; code that resets the transform
 * must allow for this.
 */
const margin = 48

/** One picture in the making: every shape on it is lit from the same side. */
export class Sheet {
  readonly width: number
  readonly height: number
  readonly random: Random
  readonly pen: Pen
  /**
   * The transform in force for new layers. It must change together with the pen's, as at does, or
   * layers and direct drawing drift apart.
   */
  matrix: DOMMatrix
  /**
   * Points towards the light, with y running downwards, so the default is the upper left.
   */
  lamp: Point = [-0.8, -0.6]
  rim = '#ffe6b8'
  shade = '#120a2c'

  constructor(width: number, height: number, seed: string) {
    this.width = width
    this.height = height
    this.random = new Random(seed)
    this.matrix = new DOMMatrix([1, 0, 0, 1, margin, margin])
    // Needs width and height to be set already, since blank reads them.
    this.pen = this.blank()
    this.pen.setTransform(this.matrix)
  }

  private blank(): Pen {
    return blankPen(this.width + 2 * margin, this.height + 2 * margin)
  }

  /** Draws with the origin moved, turned and scaled. */
  at(x: number, y: number, scale: number, turn: number, draw: () => void, stretch = 1): void {
    // The matrix methods return new objects, so the old one stays intact for restoring afterwards.
    // Calls can be nested: an inner move is measured in the outer, already turned and scaled
    // space. The turn is given in radians and converted to the degrees that rotate expects;
    // stretch widens the x axis only.
    const before = this.matrix
    this.matrix = before
      .translate(x, y)
      .rotate((turn * 180) / Math.PI)
      .scale(scale * stretch, scale)
    this.pen.setTransform(this.matrix)
    draw()
    this.matrix = before
    this.pen.setTransform(before)
  }

  layer(draw: Draw): Pen {
    const pen = this.blank()
    pen.setTransform(this.matrix)
    draw(pen)
    return pen
  }

  /**
   * The layer already holds transformed paint, so it is copied with the transform reset. This
   * makes dx, dy and blur canvas pixels even inside at.
   */
  lay(layer: Pen, { alpha = 1, blur = 0, mode = 'source-over', dx = 0, dy = 0 } = {}): void {
    this.pen.save()
    this.pen.resetTransform()
    this.pen.globalAlpha = alpha
    this.pen.globalCompositeOperation = mode as GlobalCompositeOperation
    if (blur) this.pen.filter = `blur(${blur}px)`
    this.pen.drawImage(layer.canvas, dx, dy)
    this.pen.restore()
  }

  /** Soft colour without an outline: light, fog, shadow. */
  soft(draw: Draw, blur: number, alpha = 1, mode: GlobalCompositeOperation = 'source-over'): void {
    this.lay(this.layer(draw), { alpha, blur, mode })
  }

  /** The part of a layer that holds any paint, so that light and blur need not touch the rest. */
  private bounds(layer: Pen): { x: number; y: number; width: number; height: number } | null {
    const step = 16
    const { canvas } = layer
    const [columns, rows] = [Math.ceil(canvas.width / step), Math.ceil(canvas.height / step)]
    const small = blankPen(columns, rows)
    small.imageSmoothingQuality = 'medium'
    // Shrinks the layer so that one small pixel stands for a cell of 16 by 16, which leaves far
    // fewer alpha values to search.
    small.drawImage(canvas, 0, 0, canvas.width / step, canvas.height / step)
    const { data } = small.getImageData(0, 0, columns, rows)
    // Starts with the limits inside out, so the first painted cell sets all four. If none is
    // found, right stays at -1 and the result is null.
    let [left, top, right, bottom] = [columns, rows, -1, -1]
    for (let row = 0; row < rows; row++)
      for (let column = 0; column < columns; column++)
        if (data[(row * columns + column) * 4 + 3]) {
          left = Math.min(left, column)
          right = Math.max(right, column)
          top = Math.min(top, row)
          bottom = Math.max(bottom, row)
        }
    if (right < 0) return null
    // Leaves one spare cell on each side, clipped to the canvas. Painted columns 3 to 5 give x 32
    // and a right limit of 112, hence a width of 80.
    const x = Math.max(0, (left - 1) * step)
    const y = Math.max(0, (top - 1) * step)
    return {
      x,
      y,
      width: Math.min(canvas.width, (right + 2) * step) - x,
      height: Math.min(canvas.height, (bottom + 2) * step) - y,
    }
  }

  /**
   * Draws the shape on its own layer, adds inner detail, cuts out the painted box, then lays shade
   * and rim over it before copying the result to the sheet. A shape without paint leaves the sheet
   * untouched.
   */
  solid(draw: Draw, look: Look = {}): void {
    const whole = this.layer(draw)
    if (look.inside) {
      whole.save()
      // Paints only where the shape already has paint, so inner detail cannot spill over its
      // outline.
      whole.globalCompositeOperation = 'source-atop'
      look.inside(whole)
      whole.restore()
    }
    const box = this.bounds(whole)
    if (!box) return
    const part = () => blankPen(box.width, box.height)
    const layer = part()
    layer.drawImage(whole.canvas, -box.x, -box.y)
    const [x, y] = this.lamp
    // Fills the box with colour and punches out a shifted copy of the shape, leaving a strip along
    // one side. Side 1 shifts towards the lamp, so the strip falls on the far edge; -1 does the
    // reverse. With the default lamp, a shade width of 26 shifts by -20.8 and -15.6, darkening the
    // lower right. The strip is then blurred and kept within the shape.
    const edge = (colour: string, width: number, side: number, blur: number) => {
      const outside = part()
      outside.fillStyle = colour
      outside.fillRect(0, 0, box.width, box.height)
      outside.globalCompositeOperation = 'destination-out'
      outside.drawImage(layer.canvas, x * width * side, y * width * side)
      layer.save()
      layer.globalCompositeOperation = 'source-atop'
      layer.filter = `blur(${blur}px)`
      layer.drawImage(outside.canvas, 0, 0)
      layer.restore()
    }
    const shadeWidth = look.shadeWidth ?? 26
    const rimWidth = look.rimWidth ?? 5
    if (shadeWidth) edge(look.shade ?? clear(this.shade, 0.62), shadeWidth, 1, shadeWidth * 0.55)
    // Comes after the shade so that the lit edge lies on top where the two meet.
    if (rimWidth) edge(look.rim ?? clear(this.rim, 0.85), rimWidth, -1, rimWidth * 0.35)
    const { pen } = this
    pen.save()
    pen.resetTransform()
    pen.globalAlpha = look.alpha ?? 1
    if (look.halo) {
      // The canvas shadow follows the layer's transparency, so the halo has the outline of the
      // shape and not of its box. It may reach beyond the box because it is cast on the main
      // canvas.
      pen.shadowColor = look.halo
      pen.shadowBlur = look.haloWidth ?? 30
    }
    if (look.blur) pen.filter = `blur(${look.blur}px)`
    pen.drawImage(layer.canvas, box.x, box.y)
    pen.restore()
  }

  fill(...stops: [number, string][]): void {
    const wash = this.pen.createLinearGradient(0, 0, 0, this.height)
    for (const [place, colour] of stops) wash.addColorStop(place, colour)
    this.pen.fillStyle = wash
    // Covers the border too. Beyond the first and last stop the gradient goes on in its end
    // colours.
    this.pen.fillRect(-margin, -margin, this.width + 2 * margin, this.height + 2 * margin)
  }

  glow(x: number, y: number, radius: number, colour: string, alpha = 1, mode: GlobalCompositeOperation = 'screen'): void {
    const pen = this.pen
    const wash = pen.createRadialGradient(x, y, 0, x, y, radius)
    // Falls off steeply at first and then slowly: alpha 0.8 becomes 0.44 at a quarter of the
    // radius and 0.144 at 0.55. It reaches zero at the rim, so the corners of the filled square
    // stay invisible.
    wash.addColorStop(0, clear(colour, alpha))
    wash.addColorStop(0.25, clear(colour, alpha * 0.55))
    wash.addColorStop(0.55, clear(colour, alpha * 0.18))
    wash.addColorStop(1, clear(colour, 0))
    pen.save()
    pen.globalCompositeOperation = mode
    pen.fillStyle = wash
    pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius)
    pen.restore()
  }

  /** Drifting cloud or fog: the part of a noise field above a threshold. */
  cloud(
    colour: string,
    { size = 260, stretch = 2.4, from = 0.45, to = 0.85, alpha = 0.6, top = 0, bottom = this.height, mode = 'source-over' } = {},
  ): void {
    const step = 6
    const columns = Math.ceil((this.width + 2 * margin) / step)
    const rows = Math.ceil((bottom - top) / step)
    // Four layers of noise, each with cells half the size of the last: 260, 130, 65 and 32.5 by
    // default. Finer ones weigh less. Each takes one number from the sheet's generator, so a
    // further cloud changes later random choices.
    const grids: { cell: number; weight: number; seed: number }[] = [1, 0.5, 0.25, 0.125].map((share) => ({
      cell: size * share,
      weight: share ** 0.85,
      seed: Math.floor(this.random.next() * 1e6),
    }))
    // Gives a grid corner a fixed value from 0 up to 1. Neighbouring cells get the same value for
    // a shared corner, so the noise joins without seams.
    const hash = (x: number, y: number, seed: number) => {
      let h = Math.imul(x * 374761393 + y * 668265263 + seed * 974711, 1274126177)
      h = Math.imul(h ^ (h >>> 13), 1274126177)
      return ((h ^ (h >>> 16)) >>> 0) / 4294967296
    }
    const total = grids.reduce((sum, grid) => sum + grid.weight, 0)
    const image = new ImageData(columns, rows)
    const [red, green, blue] = channels(colour)
    for (let row = 0; row < rows; row++) {
      // Fades the cloud in over the top quarter of its band and out over the bottom quarter, so
      // the band shows no hard edge.
      const fade = Math.min(1, (Math.min(row, rows - row) / rows) * 4)
      for (let column = 0; column < columns; column++) {
        let value = 0
        for (const { cell, weight, seed } of grids) {
          const x = (column * step) / (cell * stretch)
          const y = (row * step) / cell
          const [left, above] = [Math.floor(x), Math.floor(y)]
          // Flattens the blend at both ends of a cell; a straight blend would show the grid as
          // creases.
          const ease = (t: number) => t * t * (3 - 2 * t)
          const [s, t] = [ease(x - left), ease(y - above)]
          const upper = hash(left, above, seed) * (1 - s) + hash(left + 1, above, seed) * s
          const lower = hash(left, above + 1, seed) * (1 - s) + hash(left + 1, above + 1, seed) * s
          value += (upper * (1 - t) + lower * t) * weight
        }
        // Dividing by the total weight brings the noise back to 0 to 1 before the threshold. By
        // default 0.45 and below is empty, 0.65 gives 0.5 and 0.85 is full. The limits must
        // differ.
        const share = Math.min(1, Math.max(0, (value / total - from) / (to - from)))
        const at = (row * columns + column) * 4
        image.data[at] = red
        image.data[at + 1] = green
        image.data[at + 2] = blue
        image.data[at + 3] = 255 * share * share * (3 - 2 * share) * alpha * fade
      }
    }
    const small = blankPen(columns, rows)
    // Writing image data ignores transform and blend mode, so the noise goes to a small canvas
    // first. Drawing that one enlarges it sixfold and applies both.
    small.putImageData(image, 0, 0)
    this.pen.save()
    this.pen.globalCompositeOperation = mode as GlobalCompositeOperation
    this.pen.imageSmoothingQuality = 'high'
    this.pen.drawImage(small.canvas, -margin, top, columns * step, rows * step)
    this.pen.restore()
  }

  /** Melts small detail into patches of paint and keeps the edges. */
  paint(radius: number): void {
    const { canvas } = this.pen
    const { width, height } = canvas
    const image = this.pen.getImageData(0, 0, width, height)
    const source = image.data
    const line = width + 1
    // Tables of running sums with an extra row and column of zeros, so that squares touching the
    // top or left edge need no special case.
    const sums = () => new Float64Array(line * (height + 1))
    const [reds, greens, blues, squares] = [sums(), sums(), sums(), sums()]
    for (let y = 0; y < height; y++) {
      let [red, green, blue, square] = [0, 0, 0, 0]
      for (let x = 0; x < width; x++) {
        const at = (y * width + x) * 4
        const [r, g, b] = [source[at] ?? 0, source[at + 1] ?? 0, source[at + 2] ?? 0]
        const grey = 0.3 * r + 0.59 * g + 0.11 * b
        red += r
        green += g
        blue += b
        square += grey * grey
        const to = (y + 1) * line + x + 1
        // The sum of everything above and to the left, this pixel included: the table entry one
        // row up plus the current row so far.
        reds[to] = (reds[to - line] ?? 0) + red
        greens[to] = (greens[to - line] ?? 0) + green
        blues[to] = (blues[to - line] ?? 0) + blue
        squares[to] = (squares[to - line] ?? 0) + square
      }
    }
    const result = new Uint8ClampedArray(source.length)
    for (let y = 0; y < height; y++) {
      for (let x = 0; x < width; x++) {
        let weightSum = 0
        let r = 0
        let g = 0
        let b = 0
        for (let quarter = 0; quarter < 4; quarter++) {
          // Bit 1 chooses right over left and bit 2 lower over upper. Each square includes the
          // pixel itself and is clipped at the canvas edge, so the count varies; radius 4 gives 25
          // pixels away from the edges.
          const left = Math.max(0, quarter & 1 ? x : x - radius)
          const right = Math.min(width, (quarter & 1 ? x + radius : x) + 1)
          const top = Math.max(0, quarter & 2 ? y : y - radius)
          const bottom = Math.min(height, (quarter & 2 ? y + radius : y) + 1)
          const count = (right - left) * (bottom - top)
          const [a1, a2, b1, b2] = [top * line + left, top * line + right, bottom * line + left, bottom * line + right]
          // Four lookups give the sum of any rectangle, so the cost per pixel does not grow with
          // the radius.
          const mean = (sum: Float64Array) => ((sum[b2] ?? 0) - (sum[b1] ?? 0) - (sum[a2] ?? 0) + (sum[a1] ?? 0)) / count
          const red = mean(reds)
          const green = mean(greens)
          const blue = mean(blues)
          const square = mean(squares)
          const grey = 0.3 * red + 0.59 * green + 0.11 * blue
          // The mean of squares minus the square of the mean is the variance in brightness;
          // rounding can push it just below zero, hence the limit. A flat square weighs 1/16 and
          // one with variance 36 only 1/1600, so a square crossing an edge hardly counts.
          const weight = 1 / (4 + Math.max(0, square - grey * grey)) ** 2
          weightSum += weight
          r += red * weight
          g += green * weight
          b += blue * weight
        }
        const at = (y * width + x) * 4
        result[at] = r / weightSum
        result[at + 1] = g / weightSum
        result[at + 2] = b / weightSum
        // The result is opaque everywhere, whatever the alpha was, so the background should be in
        // place before this runs.
        result[at + 3] = 255
      }
    }
    this.pen.putImageData(new ImageData(result, width, height), 0, 0)
  }

  copy(): Pen {
    const pen = this.blank()
    pen.drawImage(this.pen.canvas, 0, 0)
    return pen
  }

  blurAll(radius: number): void {
    const before = this.copy()
    // The blurred copy lies over the sharp picture. Where the blur thins out at the canvas edge
    // the sharp paint shows through, but that falls in the border.
    this.lay(before, { blur: radius })
  }

  /** Bloom, a wash of colour over light and shadow, and a vignette. */
  finish({ bloom = 0.28, warm = '#ffd9a0', cold = '#1a1040', wash = 0.22, vignette = 0.5 } = {}): void {
    const bright = this.copy()
    // Multiplying the picture by itself keeps highlights and sinks the rest: 0.9 becomes 0.81 but
    // 0.5 only 0.25. The blurred result, added by screen, therefore glows mainly around bright
    // areas.
    bright.globalCompositeOperation = 'multiply'
    bright.drawImage(this.pen.canvas, 0, 0)
    this.lay(bright, { alpha: bloom, blur: 22, mode: 'screen' })
    const { pen, width, height } = this
    pen.save()
    pen.globalCompositeOperation = 'soft-light'
    const [x, y] = this.lamp
    // Runs from the lamp's side to the opposite one. The default lamp puts the warm end at 0.1 of
    // the width and 0.2 of the height, the cold end at 0.9 and 0.8.
    const across = pen.createLinearGradient(
      width * (0.5 + x * 0.5),
      height * (0.5 + y * 0.5),
      width * (0.5 - x * 0.5),
      height * (0.5 - y * 0.5),
    )
    across.addColorStop(0, clear(warm, wash * 1.6))
    across.addColorStop(1, clear(cold, wash * 1.6))
    pen.fillStyle = across
    pen.fillRect(-margin, -margin, width + 2 * margin, height + 2 * margin)
    pen.globalCompositeOperation = 'multiply'
    const round = pen.createRadialGradient(
      width / 2,
      height * 0.42,
      Math.min(width, height) * 0.35,
      width / 2,
      height * 0.45,
      Math.hypot(width, height) * 0.6,
    )
    round.addColorStop(0, clear(cold, 0))
    round.addColorStop(1, clear(cold, vignette))
    pen.fillStyle = round
    pen.fillRect(-margin, -margin, width + 2 * margin, height + 2 * margin)
    pen.restore()
  }

  /** Fills the picture with another one. */
  cover(other: Sheet): void {
    // Only the widths set the scale, so both sheets should have the same proportions. The offset
    // makes the two picture origins meet: at scale 0.5 it is 24, and the other border adds 48
    // times 0.5, giving 48 again.
    const scale = this.width / other.width
    this.pen.save()
    this.pen.resetTransform()
    this.pen.imageSmoothingQuality = 'high'
    this.pen.drawImage(
      other.pen.canvas,
      margin * (1 - scale),
      margin * (1 - scale),
      other.pen.canvas.width * scale,
      other.pen.canvas.height * scale,
    )
    this.pen.restore()
  }

  flip(): void {
    // The copy is needed because the canvas is both source and target. As the border is equally
    // wide on both sides, the mirrored picture stays in place.
    const before = this.copy()
    this.pen.save()
    this.pen.setTransform(-1, 0, 0, 1, this.pen.canvas.width, 0)
    this.pen.drawImage(before.canvas, 0, 0)
    this.pen.restore()
  }

  /**
   * The cut is given in picture coordinates, and the border is added when reading. The output is
   * cut.to pixels wide with the height in proportion: 400 by 300 cut to 200 gives 150. Returns
   * bare base64 text without a data prefix.
   */
  async encode(type: string, quality: number, cut: { x: number; y: number; width: number; height: number; to: number }): Promise<string> {
    const out = new OffscreenCanvas(cut.to, Math.round((cut.to * cut.height) / cut.width)).getContext('2d') as Pen
    out.imageSmoothingQuality = 'high'
    out.drawImage(this.pen.canvas, cut.x + margin, cut.y + margin, cut.width, cut.height, 0, 0, out.canvas.width, out.canvas.height)
    const blob = await out.canvas.convertToBlob({ type, quality })
    const bytes = new Uint8Array(await blob.arrayBuffer())
    let text = ''
    // Spreading passes every byte as an argument, and engines limit how many a call may take,
    // hence the pieces. They are joined before btoa because encoding them singly would put padding
    // in the middle.
    for (let at = 0; at < bytes.length; at += 32768) text += String.fromCharCode(...bytes.subarray(at, at + 32768))
    return btoa(text)
  }
}
