import { observable, observableRef } from 'mobx'

export interface Toast {
  text: string
  leaving: boolean
}

const shownFor = 2000
const fadeTime = 350
const repeatForgottenAfter = 3000

/** At most one toast is on screen. */
class ToastState {
  @observableRef accessor current: Toast | undefined
  @observable accessor count = 0
  private text?: string
  private timer?: ReturnType<typeof setTimeout>

  show(text: string | undefined) {
    if (!text) return
    if (text === this.text) {
      setTimeout(() => this.forgetText(), repeatForgottenAfter)
      return
    }
    this.remove()
    this.text = text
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
    this.text = undefined
  }
  private forgetText() {
    this.text = undefined
  }
}
export const toasts = new ToastState()
