import { observer } from 'mobx-react-lite'
import type { CSSProperties, ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { fitLine } from '../text/fitLine'
import { OnlyHeard } from '../text/OnlyHeard'
import { type Color, cssColor } from '../theme/palette'
import { IconButton } from './IconButton'
import styles from './PageFrame.module.css'

type TopBarLeading = 'back' | 'close' | 'none'

export interface PageFrameProps {
  /** The page's content, which has the room under the bar. */
  children: ReactNode
  /** The content scrolls as a whole; without it, it fills the room and scrolls what it wants to. */
  scrolls?: boolean
  /** Off: no bar, and the content starts at the top of the screen. */
  showTopBar?: boolean
  title?: string
  /** What a screen reader calls a page that shows no title. */
  spokenTitle?: string
  /** Takes the title's place: a search box, tabs. */
  titleView?: ReactNode
  centerTitle?: boolean
  leading?: TopBarLeading
  /** Without it the button goes back one page. */
  onLeadingTap?: () => void
  trailing?: ReactNode
  titleSpacing?: number
  /** A strip under the bar, such as a page's loading progress. */
  topBarBottom?: ReactNode
  /** The bar has no fill and the content runs behind it. */
  transparentTopBar?: boolean
  topBarColor?: Color
  pageColor?: Color
  /** Off: the content keeps its height while the keyboard covers part of it. */
  resizeForKeyboard?: boolean
  className?: string
}

const leadingButton = {
  back: { icon: 'assets/images/icons/icon_arrow_left.png', label: 'back' },
  close: { icon: 'assets/images/icons/icon_close.png', label: 'close' },
} as const

const Leading = observer(function Leading({ leading = 'back', onLeadingTap }: PageFrameProps) {
  if (leading === 'none') return null
  const { icon, label } = leadingButton[leading]
  return <IconButton className={styles.leadingButton} icon={icon} label={translate(label)} onPressed={onLeadingTap ?? (() => nav.back())} />
})

function TopBar(props: PageFrameProps) {
  const { title, titleView, centerTitle = true, trailing, titleSpacing = 16, topBarBottom, transparentTopBar, topBarColor } = props
  const look = {
    background: cssColor(topBarColor ?? (transparentTopBar ? 'transparent' : 'pageBackground')),
    '--title-spacing': `${titleSpacing}px`,
  } as CSSProperties
  return (
    <header className={styles.topBar} style={look}>
      <div className={`${styles.row} ${centerTitle ? styles.centered : ''}`}>
        <div className={styles.leading}>
          <Leading {...props} />
        </div>
        <div className={styles.title}>
          {titleView ??
            (title && (
              <h1 key={title} ref={fitLine} className={styles.titleText}>
                {title}
              </h1>
            ))}
        </div>
        <div className={styles.trailing}>{trailing}</div>
      </div>
      {topBarBottom}
    </header>
  )
}

/** The frame of nearly every page: a bar with a way back, a title and one action, and the page's content. */
export function PageFrame(props: PageFrameProps) {
  const {
    children,
    showTopBar = true,
    transparentTopBar,
    pageColor = 'pageBackground',
    resizeForKeyboard = true,
    scrolls,
    spokenTitle,
    className = '',
  } = props
  const behind = !showTopBar || transparentTopBar
  return (
    <div
      className={`${styles.page} ${resizeForKeyboard ? '' : styles.fixedHeight} ${className}`}
      style={{ background: cssColor(pageColor) }}
    >
      {spokenTitle && <OnlyHeard as="h1">{spokenTitle}</OnlyHeard>}
      {showTopBar && <TopBar {...props} />}
      <main className={`${styles.body} ${behind ? styles.behind : ''} ${scrolls ? styles.scrolling : ''}`}>{children}</main>
    </div>
  )
}
