// Turns a drawing into pixels with the Chromium on this machine.
import { existsSync } from 'node:fs'
import { type Browser, chromium, type Page } from '@playwright/test'

let browser: Browser | undefined
let page: Page | undefined

export async function paint(
  svg: string,
  width: number,
  height: number,
  type: 'image/webp' | 'image/png',
  quality: number,
): Promise<Buffer> {
  if (!page) {
    const installed = ['/usr/bin/chromium', '/usr/bin/google-chrome'].find((path) => existsSync(path))
    browser = await chromium.launch({ ...(installed && { executablePath: installed }), args: ['--no-sandbox'] })
    page = await browser.newPage()
  }
  const url = await page.evaluate(
    async ([source, w, h, mime, q]) => {
      const image = new Image()
      image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(source)}`
      await image.decode()
      const canvas = document.createElement('canvas')
      canvas.width = w
      canvas.height = h
      const context = canvas.getContext('2d')
      context?.drawImage(image, 0, 0, w, h)
      if (context && mime === 'image/png') {
        // The noise that smooths a gradient on the screen would make the file three times as large.
        const pixels = context.getImageData(0, 0, w, h)
        for (let i = 0; i < pixels.data.length; i++) if (i % 4 < 3) pixels.data[i] = Math.round(pixels.data[i] / 4) * 4
        context.putImageData(pixels, 0, 0)
      }
      return canvas.toDataURL(mime, q)
    },
    [svg, Math.round(width), Math.round(height), type, quality] as const,
  )
  return Buffer.from(url.slice(url.indexOf(',') + 1), 'base64')
}

export async function putAwayBrushes(): Promise<void> {
  await browser?.close()
}
