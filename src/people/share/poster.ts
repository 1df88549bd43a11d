import { encode } from 'uqr'
import { breakLines } from './posterText'

// The poster is drawn on a canvas, and the same picture is shown and saved.

interface PosterContent {
  picture?: CanvasImageSource & { width: number; height: number }
  author: string
  name: string
  summary: string
  logo?: CanvasImageSource
  product: string
  slogan: string
  /** The text behind the QR code; none while it is not known. */
  link?: string
}

/** In the poster's own units. */
const width = 360
const height = 640
const margin = 20
const footer = 84
const codeSide = 56
const sharpness = 3

export const posterSize = { width: width * sharpness, height: height * sharpness }

class PosterPainter {
  private readonly context: CanvasRenderingContext2D
  private readonly family: string
  constructor(canvas: HTMLCanvasElement) {
    const context = canvas.getContext('2d')
    if (!context) throw new Error('No room for the poster')
    this.context = context
    this.family = getComputedStyle(canvas).fontFamily
    context.setTransform(sharpness, 0, 0, sharpness, 0, 0)
    context.imageSmoothingQuality = 'high'
  }

  private gradient(top: number, bottom: number, stops: readonly (readonly [at: number, color: string])[]) {
    const gradient = this.context.createLinearGradient(0, top, 0, bottom)
    for (const [at, color] of stops) gradient.addColorStop(at, color)
    return gradient
  }
  /** Fills the poster with the picture, as much of it as fits. */
  background(picture: PosterContent['picture']) {
    const { context } = this
    context.fillStyle = this.gradient(0, height, [
      [0, '#35236b'],
      [0.6, '#17143a'],
      [1, '#0a0a0e'],
    ])
    context.fillRect(0, 0, width, height)
    if (picture) {
      const scale = Math.max(width / picture.width, height / picture.height)
      const [drawnWidth, drawnHeight] = [picture.width * scale, picture.height * scale]
      context.drawImage(picture, (width - drawnWidth) / 2, (height - drawnHeight) / 2, drawnWidth, drawnHeight)
    }
    context.fillStyle = this.gradient(height * 0.4, height, [
      [0, '#0a0a0e00'],
      [0.5, '#0a0a0eb3'],
      [1, '#0a0a0e'],
    ])
    context.fillRect(0, height * 0.4, width, height * 0.6)
  }
  /** Writes upwards from `bottom` and yields where the text begins. */
  textAbove(text: string, bottom: number, look: { size: number; weight: number; lines: number; color: string }) {
    const { context } = this
    context.font = `${look.weight} ${look.size}px ${this.family}`
    context.fillStyle = look.color
    context.textBaseline = 'middle'
    const lines = breakLines(text, width - 2 * margin, look.lines, (line) => context.measureText(line).width)
    const lineHeight = look.size * 1.4
    const top = bottom - lines.length * lineHeight
    for (const [index, line] of lines.entries()) context.fillText(line, margin, top + (index + 0.5) * lineHeight)
    return top
  }
  footer({ logo, product, slogan, link }: PosterContent) {
    const { context } = this
    const top = height - footer + 14
    if (logo) {
      context.save()
      context.beginPath()
      context.roundRect(margin, top + 8, 40, 40, 10)
      context.clip()
      context.drawImage(logo, margin, top + 8, 40, 40)
      context.restore()
    }
    const left = margin + 50
    const room = width - left - margin - codeSide - 10
    context.textBaseline = 'middle'
    context.fillStyle = '#ffffff'
    context.font = `600 16px ${this.family}`
    context.fillText(product, left, top + 19, room)
    context.fillStyle = '#ffffffa6'
    context.font = `400 10px ${this.family}`
    context.fillText(slogan, left, top + 38, room)
    if (link) this.code(link, width - margin - codeSide, top)
  }
  private code(link: string, left: number, top: number) {
    const { context } = this
    const { data, size } = encode(link, { border: 0 })
    context.fillStyle = '#ffffff'
    context.beginPath()
    context.roundRect(left, top, codeSide, codeSide, 5)
    context.fill()
    // In whole pixels, because a blurred code is hard to scan.
    const side = Math.floor(((codeSide - 6) * sharpness) / size) / sharpness
    const inset = Math.round(((codeSide - side * size) / 2) * sharpness) / sharpness
    context.fillStyle = '#000000'
    for (const [row, cells] of data.entries())
      for (const [column, isDark] of cells.entries())
        if (isDark) context.fillRect(left + inset + column * side, top + inset + row * side, side, side)
  }
}

export function drawPoster(canvas: HTMLCanvasElement, content: PosterContent) {
  const painter = new PosterPainter(canvas)
  painter.background(content.picture)
  const summary = painter.textAbove(content.summary, height - footer, { size: 13, weight: 400, lines: 3, color: '#ffffffcc' })
  const name = painter.textAbove(content.name, summary - 4, { size: 28, weight: 700, lines: 2, color: '#ffffff' })
  painter.textAbove(`@${content.author}`, name - 2, { size: 13, weight: 400, lines: 1, color: '#ffffffcc' })
  painter.footer(content)
}
