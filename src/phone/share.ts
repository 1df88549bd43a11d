import { copyToClipboard } from './clipboard'
import { dataAddressOf } from './dataAddress'
import { isNative } from './platform'

interface SharedLink {
  title: string
  url: string
}

/** Opens the phone's share sheet. A browser without one copies the link or text instead, and the result says so. */
export async function openShareSheet(shared: SharedLink | { text: string }): Promise<'opened' | 'copied'> {
  if (isNative) {
    const { Share } = await import('@capacitor/share')
    // Also rejects when the user closes the sheet.
    await Share.share({ ...shared, ...('title' in shared && { dialogTitle: shared.title }) }).catch(() => {})
    return 'opened'
  }
  if (navigator.share) {
    await navigator.share(shared).catch(() => {})
    return 'opened'
  }
  await copyToClipboard('url' in shared ? shared.url : shared.text)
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
export async function sendTextToWeChat(text: string) {
  const { CapacitorWechat } = await import('@capgo/capacitor-wechat')
  await CapacitorWechat.share({ scene: 0, type: 'text', text })
}
