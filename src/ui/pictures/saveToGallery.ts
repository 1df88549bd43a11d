import { translate } from '../../i18n/translate'
import { bytesOf, contextOf, makeCanvas } from '../../phone/canvas'
import { saveToPhoneGallery } from '../../phone/gallery'
import { isRefused } from '../../phone/pictures'
import { bytesAt } from '../../phone/pictureTools'
import type { AssetName } from '../assetNames'
import { whileLoading } from '../feedback/loadingOverlay'
import { showToast } from '../feedback/toast'
import { assetAddress } from '../theme/assetAddress'
import { showsAiMark } from './AiMark'
import { pictureBytes } from './pictureCache'

interface Caption {
  context: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D
  text: string
  width: number
}
/** Breaks a caption that is wider than the picture into lines. Languages without spaces may break anywhere. */
function linesOf({ context, text, width }: Caption): string[] {
  const lines: string[] = []
  let line = ''
  for (const { segment } of new Intl.Segmenter(undefined, { granularity: 'word' }).segment(text)) {
    if (line && context.measureText(line + segment).width > width) {
      lines.push(line.trimEnd())
      line = ''
    }
    line += segment
  }
  return [...lines, line]
}

/** The sizes and the place of the mark, as on screen, for a picture of this height. */
const markSizes = (height: number) => ({
  font: Math.max(11, 0.027 * height),
  line: Math.max(14, 0.046 * height),
  right: 0.045 * height,
  bottom: 0.018 * height,
})

/** The picture as PNG with a caption in its lower right corner. */
async function stampAiMark(bytes: Blob, text: string): Promise<Blob> {
  const picture = await createImageBitmap(bytes)
  const { width, height } = picture
  const canvas = makeCanvas(width, height)
  const context = contextOf(canvas)
  context.drawImage(picture, 0, 0)
  picture.close()

  const { font, line, right, bottom } = markSizes(height)
  const { fontFamily } = getComputedStyle(document.querySelector('h1, p, span') ?? document.body)
  await document.fonts.ready
  context.font = `400 ${font}px ${fontFamily}`
  context.fillStyle = '#d9d9d966'
  context.textAlign = 'right'
  context.textBaseline = 'middle'
  const lines = linesOf({ context, text, width })
  lines.forEach((part, index) => {
    context.fillText(part, width - right, height - bottom - (lines.length - index - 0.5) * line)
  })
  return bytesOf(canvas)
}

/** Returns the text to show to the user. */
async function save(bytes: Blob | undefined, successText = translate('save_success')): Promise<string> {
  try {
    if (!bytes) throw new Error('No picture')
    return (await saveToPhoneGallery(bytes)) ? successText : translate('no_album_permissions_notice')
  } catch {
    return translate('unknown_error')
  }
}
async function fetchAndSave(url: string, aiGenerated: boolean): Promise<string> {
  try {
    const bytes = await pictureBytes(url)
    return save(aiGenerated && showsAiMark() ? await stampAiMark(bytes, translate('ai_generated_content')) : bytes)
  } catch (error) {
    return translate(isRefused(error) ? 'unknown_error' : 'connect_error')
  }
}

export const saveBytesToGallery = async (bytes: Blob | undefined, successText?: string) => showToast(await save(bytes, successText))

export async function saveImageToGallery(url: string, { aiGenerated = true } = {}) {
  if (url) showToast(await whileLoading(fetchAndSave(url, aiGenerated)))
}

/** Packaged pictures are SVG drawings, which a gallery cannot show, so they are saved as PNG. */
async function assetAsPng(name: AssetName) {
  const bytes = await bytesAt(assetAddress(name))
  if (!bytes.type.includes('svg')) return bytes
  const image = new Image()
  image.src = assetAddress(name)
  await image.decode()
  const scale = Math.max(1, 1024 / Math.max(image.naturalWidth, image.naturalHeight))
  const [width, height] = [image.naturalWidth * scale, image.naturalHeight * scale].map(Math.round) as [number, number]
  const canvas = makeCanvas(width, height)
  contextOf(canvas).drawImage(image, 0, 0, width, height)
  return bytesOf(canvas)
}
export async function saveAssetToGallery(name: AssetName) {
  const png = assetAsPng(name).catch(() => undefined)
  showToast(await whileLoading(png.then((bytes) => save(bytes))))
}
