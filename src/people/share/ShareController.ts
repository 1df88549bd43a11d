import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'
import { copyToClipboard } from '../../phone/clipboard'
import { openShareSheet, shareToWeChat } from '../../phone/share'
import { isWeChatInstalled } from '../../phone/wechat'
import { unknownError } from '../../service/api/result'
import { appConfig } from '../../service/config'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { splitCharacters } from '../../ui/text/characters'
import { assetAddress } from '../../ui/theme/assetAddress'
import type { ShareInfo } from '../openers'
import { createShare } from './api'
import { currentUserShortId, shareWebLink } from './shareLinks'

const firstCharacters = (text: string, count: number) => splitCharacters(text).slice(0, count).join('')

/** Shares one creation: a poster to save, and its link to send. */
export class ShareController extends Controller {
  @observable accessor shareId = ''
  @observable accessor hasWeChat = false
  /** Returns the finished poster. The page sets it once the poster is complete. */
  posterBytes?: () => Promise<Blob>
  private asking?: Promise<boolean>

  constructor(readonly info: ShareInfo) {
    super()
  }
  override onInit() {
    void this.ensureShareId()
    if (!appConfig.isOverseas) void isWeChatInstalled().then((installed) => (this.hasWeChat = installed))
  }
  private closePage() {
    nav.closePageOf(this)
  }

  get link() {
    return shareWebLink(this.shareId, currentUserShortId())
  }
  /** Everything that needs the id shares one request. */
  ensureShareId(): Promise<boolean> {
    if (this.shareId) return Promise.resolve(true)
    this.asking ??= this.requestShareId().finally(() => {
      this.asking = undefined
    })
    return this.asking
  }
  private async requestShareId() {
    const { id, kind } = this.info
    const { error, data } = await whileLoading(createShare(id, kind))
    if (this.closed) return false
    if (data) {
      this.shareId = data
      return true
    }
    showToast((error ?? unknownError).message)
    this.closePage()
    return false
  }

  sendToWeChat = async () => {
    if (!(await this.ensureShareId())) return
    const { link, info } = this
    this.closePage()
    const thumbnail = await (await fetch(assetAddress('assets/images/main/app_share_thumb.png'))).blob()
    const texts = { title: firstCharacters(info.name, 128), description: firstCharacters(info.summary, 256) }
    await shareToWeChat({ ...texts, url: link, thumbnail }).catch(() => {})
  }
  savePoster = async () => {
    if (!(await this.ensureShareId())) return
    if (!this.posterBytes) return showToast(translate('poster_generation_title'))
    const poster = await this.posterBytes().catch(() => undefined)
    this.closePage()
    const { saveBytesToGallery } = await import('../../ui/pictures/saveToGallery')
    await saveBytesToGallery(poster, translate('download_image_success_notice'))
  }
  copyLink = async () => {
    if (!(await this.ensureShareId())) return
    const copied = await copyToClipboard(this.link).then(
      () => true,
      () => false,
    )
    showToast(translate(copied ? 'copy_link_success_notice' : 'unknown_error'))
    if (copied) this.closePage()
  }
  openSheet = async () => {
    if (!(await this.ensureShareId())) return
    const { link, info } = this
    this.closePage()
    const outcome = await openShareSheet({ title: info.name, url: link }).catch(() => undefined)
    if (outcome === 'copied') showToast(translate('copy_link_success_notice'))
  }
}
