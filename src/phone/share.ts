import { copyToClipboard } from './clipboard'
import { dataAddressOf } from './dataAddress'
import { isNative } from './platform'

interface SharedLink {
  title: string
  url: string
}

/** The phone's own sheet. A browser without one copies the link, which the result tells. */
export async function openShareSheet({ title, url }: SharedLink): Promise<'opened' | 'copied'> {
  if (isNative) {
    const { Share } = await import('@capacitor/share')
    // Also rejects when the user closes the sheet.
    await Share.share({ title, url, dialogTitle: title }).catch(() => {})
    return 'opened'
  }
  if (navigator.share) {
    await navigator.share({ title, url }).catch(() => {})
    return 'opened'
  }
  await copyToClipboard(url)
  return 'copied'
}

interface WeChatPage extends SharedLink {
  description: string
  thumbnail: Blob
}
/** A message with a web page, to a chat that the user picks in WeChat. */
export async function shareToWeChat({ title, url, description, thumbnail }: WeChatPage) {
  const { CapacitorWechat } = await import('@capgo/capacitor-wechat')
  await CapacitorWechat.share({ scene: 0, type: 'link', title, description, link: url, thumbUrl: await dataAddressOf(thumbnail) })
}
