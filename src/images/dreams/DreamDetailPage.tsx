import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { IconButton } from '../../ui/controls/IconButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { ShrinkAwayBox } from '../../ui/pictures/ShrinkAwayBox'
import { PictureStage } from '../PictureStage'
import { DreamDetailController } from './DreamDetailController'
import styles from './DreamDetailPage.module.css'
import { isOwnDream } from './dreamActions'
import { LikeButton } from './LikeButton'

export { DreamDetailController }

interface DetailProps {
  detail: DreamDetailController
}

const Actions = observer(function Actions({ detail }: DetailProps) {
  return (
    <div className={styles.actions}>
      <IconButton icon="assets/images/common/download.png" label={translate('download')} onPressed={() => void detail.download()} />
      {isOwnDream(detail.dream) && (
        <IconButton
          icon="assets/images/profile/profile_more.png"
          label={translate('more_actions')}
          onPressed={() => void detail.showMenu()}
        />
      )}
    </div>
  )
})

const Creator = observer(function Creator({ detail }: DetailProps) {
  const { creator } = detail.dream
  return (
    <div className={styles.by}>
      {translate('content_creator_title')}
      <PressFade className={styles.creator} fingerSized onPressed={detail.openCreator}>
        <NetworkImageView
          className={styles.avatar}
          url={creator?.avatar}
          width={20}
          height={20}
          placeholder="assets/images/common/default_avatar.png"
        />
        <span className={styles.nickname}>{creator?.nickname}</span>
      </PressFade>
      <LikeButton dream={detail.dream} />
    </div>
  )
})

export default observer(function DreamDetailPage() {
  const detail = useController(DreamDetailController)
  const { dream, isChatBackground, args } = detail
  return (
    <PageFrame transparentTopBar title={translate('make_dream_result_title')} trailing={<Actions detail={detail} />}>
      <div className={styles.backdrop}>
        <ShrinkAwayBox url={dream.image} blurSigma={10} />
      </div>
      <div className={styles.page}>
        <PictureStage url={dream.image} tag={args.tag} />
        {dream.title && <h2 className={styles.title}>{dream.title}</h2>}
        <Creator detail={detail} />
        <AppButton
          label={translate(isChatBackground ? 'dream_detail_cancel_bgi' : 'dream_detail_set_bgi')}
          height={48}
          onPressed={() => void detail.toggleChatBackground()}
        />
      </div>
    </PageFrame>
  )
})
