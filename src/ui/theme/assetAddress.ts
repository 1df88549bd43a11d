import { type AssetName, webpAssets } from '../assetNames'

const base = import.meta.env.BASE_URL
// An absolute address, because style sheets resolve relative ones against their own file.
const root = typeof document === 'undefined' ? base : new URL(base, document.baseURI).href

/** Where the file behind a packaged picture's name lies. */
export const assetAddress = (name: AssetName) =>
  root + name.replace(/^assets\//, '').replace(/\.png$/, webpAssets.has(name) ? '.webp' : '.svg')

/** The address of a packaged animation or voice sample. */
export const soundAndMotionAddress = (name: string) => root + name.replace(/^assets\//, '').replace(/\.wav$/, '.mp3')
