import type { CSSProperties, ReactNode } from 'react'
import { FadingScrollBox } from '../panels/FadingScrollBox'
import { type TextLook, ThemedText } from '../text/ThemedText'
import styles from './DialogFrame.module.css'

/** A length, or lengths as CSS writes them. */
type Padding = number | string

export interface DialogFrameProps {
  title?: string
  titlePadding?: Padding
  /** A text, or a view in its place. */
  content?: ReactNode
  contentStyle?: TextLook
  contentAlign?: 'start' | 'center' | 'end'
  /** Around the title and the content. */
  padding?: Padding
  /** Shrinks on a narrow screen, never grows. */
  width?: number
  /** The buttons under the content. */
  children?: ReactNode
}

const titleLook: TextLook = { size: 16, capped: true, lineHeight: 1.5, color: 'textBody' }
const messageLook: TextLook = { size: 14, lineHeight: 20 / 14, color: 'textSecondary' }

function DialogMessage({ content, contentStyle = messageLook, contentAlign = 'center', isTitle }: DialogFrameProps & { isTitle: boolean }) {
  if (typeof content !== 'string') return content
  return (
    <ThemedText as={isTitle ? 'h2' : 'p'} className={styles.message} align={contentAlign} {...contentStyle}>
      {content}
    </ThemedText>
  )
}

/** The dark panel of a dialog: a title, the content, and the buttons that the dialog brings. */
export function DialogFrame(props: DialogFrameProps) {
  const { title, titlePadding, content, padding = '20px 24px', width = 313, children } = props
  return (
    <div className={styles.frame} style={{ '--dialog-width': width } as CSSProperties}>
      <div className={styles.body} style={{ padding }}>
        {title && (
          <div className={styles.title} style={{ padding: titlePadding }}>
            <ThemedText as="h2" align="center" {...titleLook}>
              {title}
            </ThemedText>
          </div>
        )}
        {content && (
          <FadingScrollBox>
            <DialogMessage {...props} isTitle={!title} />
          </FadingScrollBox>
        )}
      </div>
      {children}
    </div>
  )
}
