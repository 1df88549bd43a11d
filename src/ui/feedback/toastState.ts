import { observable, observableRef } from 'mobx'

interface Toast {
  text: string
  leaving: boolean
}

const shownFor = 2000
const fadeTime = 350

/** At most one toast is on screen. */
class ToastState {
  @observableRef accessor current: Toast | undefined
  @observable accessor count = 0
  private timer?: ReturnType<typeof setTimeout>

  show(text: string | undefined) {
    const { current } = this
    if (!text || (text === current?.text && !current.leaving)) return
    this.remove()
    this.current = { text, leaving: false }
    this.count++
    this.timer = setTimeout(() => this.dismiss(), shownFor)
  }
  /** Fades it out. */
  dismiss() {
    if (!this.current || this.current.leaving) return
    clearTimeout(this.timer)
    this.current = { ...this.current, leaving: true }
    this.timer = setTimeout(() => this.remove(), fadeTime)
  }
  private remove() {
    clearTimeout(this.timer)
    this.current = undefined
  }
}
export const toasts = new ToastState()
