import { observer } from 'mobx-react-lite'
import { translate } from '../../../i18n/translate'
import { useController, useRoute } from '../../../kit/NavigatorView'
import { AppButton } from '../../../ui/controls/AppButton'
import { BarColumn } from '../../../ui/controls/BarColumn'
import { PageFrame } from '../../../ui/controls/PageFrame'
import { ThinDivider } from '../../../ui/controls/ThinDivider'
import { AiCreateButton } from '../../../ui/forms/AiCreateButton'
import { tapRegion } from '../../../ui/forms/keyboard'
import { TextField } from '../../../ui/forms/TextField'
import { PageStatusView } from '../../../ui/lists/PageStatusView'
import { useDiscardQuestion } from '../../../ui/overlays/discardQuestion'
import { WorldBookChapterController } from './WorldBookChapterController'
import styles from './WorldBookChapterPage.module.css'

export { untilSettled as untilReady } from '../../../session/creations'
export { WorldBookChapterController }

interface ChapterProps {
  chapter: WorldBookChapterController
}

const Title = observer(function Title({ chapter }: ChapterProps) {
  return (
    <TextField
      className={styles.title}
      value={chapter.title}
      hint={translate('world_book_chapter_title_placeholder')}
      maxLength={32}
      actionKey="done"
      onChanged={(text) => {
        chapter.title = text
      }}
    />
  )
})
const Content = observer(function Content({ chapter }: ChapterProps) {
  return (
    <TextField
      className={styles.content}
      value={chapter.content}
      hint={translate('world_book_chapter_content_placeholder')}
      maxLength={2000}
      multiline
      onChanged={(text) => {
        chapter.content = text
      }}
    />
  )
})
const SaveButton = observer(function SaveButton({ chapter }: ChapterProps) {
  return <AppButton label={translate('complete')} disabled={!chapter.canSave} onPressed={() => void chapter.save()} />
})

export default observer(function WorldBookChapterPage() {
  const chapter = useController(WorldBookChapterController)
  const { close } = useRoute()
  const { status, rewriter } = chapter
  const isThere = status === 'STATUS_CONTENT'
  useDiscardQuestion(() => isThere && chapter.hasChanges, close)
  return (
    <PageFrame
      spokenTitle={translate('world_book_chapter_title')}
      trailing={isThere && <AiCreateButton isBusy={rewriter.busy === 'content'} onPressed={() => void chapter.write()} />}
    >
      <BarColumn bar={<SaveButton chapter={chapter} />}>
        <PageStatusView status={status} onRetry={() => void chapter.load()}>
          <div className={styles.texts} {...tapRegion}>
            <Title chapter={chapter} />
            <ThinDivider />
            <Content chapter={chapter} />
          </div>
        </PageStatusView>
      </BarColumn>
    </PageFrame>
  )
})
