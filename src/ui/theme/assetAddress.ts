import { type AssetName, webpAssets } from '../assetNames'

/** Where the file behind a packaged picture's name lies. */
export const assetAddress = (name: AssetName) =>
  import.meta.env.BASE_URL + name.replace(/^assets\//, '').replace(/\.png$/, webpAssets.has(name) ? '.webp' : '.svg')
