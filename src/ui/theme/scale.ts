import { observable } from 'mobx'

export const designWidth = 393
export const designHeight = 852

/** The app's part of the window. */
class Screen {
  @observable accessor width = designWidth
  /** The full height, including what the keyboard covers. */
  @observable accessor height = designHeight
  @observable accessor keyboardHeight = 0
  /** The distance from the top of the page, which some browsers scroll out of sight. */
  @observable accessor top = 0
  /** The distance from the upper edge of the window, which the phone's status bar covers. */
  @observable accessor above = 0
  @observable accessor below = 0
  get keyboardShown() {
    return this.keyboardHeight > 0
  }
}
export const screen = new Screen()

/** For numbers in code; style sheets use `--u`, `--cap` and `--cap-h`. */
export const scaled = (length: number) => (length * screen.width) / designWidth
