import { observable } from 'mobx'
import { translate } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'
import { askForPhoto } from '../../phone/camera'
import { readCodeInPhoto, readCodeInVideo } from '../../phone/codes'
import { isCameraRefused, openCamera } from '../../phone/liveCamera'
import { openPhoneSettings } from '../../phone/nativeSettings'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showPhotoProblem } from '../../ui/pictures/photoInput'
import { resolveShareLink } from '../sharedLinks'

const betweenLooks = 120
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms))
const release = (stream: MediaStream | undefined) => {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

/** Looks for a code, with the camera or in a photo, and follows the first one that it finds. */
export class ScanCodeController extends Controller {
  @observable accessor camera: 'starting' | 'on' | 'refused' | 'missing' = 'starting'
  private video?: HTMLVideoElement
  private stream?: MediaStream
  private isDone = false

  /** While the page is on screen, and the app too. Returns a function that ends this. */
  showIn = (video: HTMLVideoElement) => {
    this.video = video
    const follow = () => (document.hidden ? this.stop() : void this.look())
    document.addEventListener('visibilitychange', follow)
    follow()
    return () => {
      document.removeEventListener('visibilitychange', follow)
      this.stop()
      this.video = undefined
    }
  }
  look = async () => {
    const { video } = this
    if (!video || this.stream || this.isDone) return
    const turn = this.latest('camera')
    try {
      const stream = await openCamera()
      if (!turn.current) return release(stream)
      this.stream = stream
      video.srcObject = stream
      await video.play()
      this.camera = 'on'
    } catch (error) {
      if (!turn.current) return
      this.stop()
      this.camera = isCameraRefused(error) ? 'refused' : 'missing'
      return
    }
    while (turn.current) {
      const text = await readCodeInVideo(video).catch(() => undefined)
      if (text && turn.current) return this.follow(text)
      await pause(betweenLooks)
    }
  }
  private stop() {
    // A camera that opens after this is closed again.
    this.cancel('camera')
    release(this.stream)
    this.stream = undefined
    if (this.video) this.video.srcObject = null
    if (this.camera === 'on') this.camera = 'starting'
  }
  /** In a browser, users change the permission next to the address, and the app can only ask again. */
  openSettings = async () => {
    await openPhoneSettings().catch(() => {})
    await this.look()
  }

  pickPhoto = async () => {
    const photo = await askForPhoto('album').catch(showPhotoProblem)
    if (!photo || this.closed) return
    const text = await whileLoading(readCodeInPhoto(photo)).catch(() => undefined)
    if (text) await this.follow(text)
    else showToast(translate('scan_code_not_in_picture'))
  }
  /** Follows a code, once, although the camera sees it many times. What it leads to replaces this page. */
  private async follow(text: string) {
    if (this.isDone || this.closed) return
    this.isDone = true
    this.stop()
    nav.closeRoutesNamed('/scan-code')
    const error = await resolveShareLink(text)
    if (error) showToast(error.message)
  }
}
