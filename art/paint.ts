// Turns a drawing into pixels with the Chromium on this machine.
import { existsSync } from 'node:fs'
import { type Browser, chromium, type Page } from '@playwright/test'

let browser: Browser | undefined
let page: Page | undefined

async function openPage(): Promise<Page> {
  if (!page) {
    const installed = ['/usr/bin/chromium', '/usr/bin/google-chrome'].find((path) => existsSync(path))
    browser = await chromium.launch({ ...(installed && { executablePath: installed }), args: ['--no-sandbox'] })
    page = await browser.newPage()
  }
  return page
}

export async function paint(
  svg: string,
  width: number,
  height: number,
  type: `image/${'webp' | 'png' | 'jpeg'}`,
  quality: number,
): Promise<Buffer> {
  const url = await (await openPage()).evaluate(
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

/** A PNG without an alpha channel, which a canvas always writes. */
export async function paintOpaque(svg: string, size: number): Promise<Buffer> {
  const page = await openPage()
  await page.setViewportSize({ width: size, height: size })
  await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${svg}`)
  return page.screenshot()
}

export async function putAwayBrushes(): Promise<void> {
  await browser?.close()
}
