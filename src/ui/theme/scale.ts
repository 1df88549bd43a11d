import { observable } from 'mobx'

export const designWidth = 393
export const designHeight = 852

/** The app's part of the window. */
class Screen {
  @observable accessor width = designWidth
  /** Without the keyboard's part taken off. */
  @observable accessor height = designHeight
  @observable accessor keyboardHeight = 0
  /** From the top of the page, which is out of sight where a browser has moved it up. */
  @observable accessor top = 0
  /** How far the frame lies within the window, whose edges the phone's bars cover. */
  @observable accessor above = 0
  @observable accessor below = 0
  get keyboardShown() {
    return this.keyboardHeight > 0
  }
}
export const screen = new Screen()

/** For numbers in code; style sheets use `--u`, `--cap` and `--cap-h`. */
export const scaled = (length: number) => (length * screen.width) / designWidth
