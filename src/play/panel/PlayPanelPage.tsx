import { type ReactNode, useRef } from 'react'
import { translate } from '../../i18n/translate'
import { useBack, useRoute } from '../../kit/NavigatorView'
import { AssetImage } from '../../ui/controls/AssetImage'
import { ChapterMapPopIn, type PopInHandle } from '../../ui/controls/ChapterMapPopIn'
import { PlayPanel } from '../../ui/controls/PlayPanel'
import { PressFade } from '../../ui/controls/PressFade'
import styles from './PlayPanelPage.module.css'

interface PlayPanelPageProps {
  title: string
  children: ReactNode
  /** At both sides of the content, in units of the design. */
  sidePadding?: number
  /** A view that hangs over the upper edge of the panel. */
  corner?: ReactNode
}

/** A page over the story, which continues behind it. */
export function PlayPanelPage({ title, children, sidePadding = 40, corner }: PlayPanelPageProps) {
  const route = useRoute()
  const panel = useRef<PopInHandle>(null)
  const close = () => panel.current?.close()
  useBack(() => {
    close()
    return true
  })
  return (
    <div className={styles.page}>
      <ChapterMapPopIn ref={panel} className={styles.panel} onDismissed={() => route.close()}>
        <PlayPanel title={title} sidePadding={sidePadding}>
          {children}
        </PlayPanel>
        {corner && <div className={styles.corner}>{corner}</div>}
      </ChapterMapPopIn>
      <PressFade className={styles.back} label={translate('back')} fingerSized onPressed={close}>
        <AssetImage name="assets/images/play/world_book_coc_play_back.png" width={44} height={34} />
      </PressFade>
    </div>
  )
}

/** The lower end fades into the panel. At its end, everything is readable. */
export const PanelScroll = ({ children }: { children: ReactNode }) => <div className={styles.scroll}>{children}</div>
