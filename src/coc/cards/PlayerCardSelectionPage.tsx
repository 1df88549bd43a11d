import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { PlayerCard } from '../../records/playerCard'
import { EnterWorldButton, FirstStepPage } from '../../signin/welcome/FirstStepPage'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { RefreshableList } from '../../ui/lists/RefreshableList'
import { FadingEdgeScrollView } from '../../ui/panels/FadingEdgeScrollView'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { plate } from '../../ui/theme/decorations'
import { genderName } from '../investigator/facts'
import { PlayerCardSelectionController } from './PlayerCardSelectionController'
import styles from './PlayerCardSelectionPage.module.css'

export { PlayerCardSelectionController }

const cardPlate = plate('assets/images/login/brief_player_card_bg.png')

const Fact = ({ name, children }: { name: string; children?: ReactNode }) => (
  <span className={styles.fact}>
    <span>{name}: </span>
    {children}
  </span>
)

interface SystemPlayerCardTileProps {
  card: PlayerCard
  selected: boolean
  onPressed: (card: PlayerCard) => void
}
const SystemPlayerCardTile = observer(function SystemPlayerCardTile({ card, selected, onPressed }: SystemPlayerCardTileProps) {
  const { avatar, name, gender, age, career, backgroundStory } = card
  return (
    <PressFade
      className={styles.tile}
      style={cardPlate}
      role="radio"
      aria-checked={selected}
      label={name}
      onPressed={() => onPressed(card)}
    >
      <AssetImage name="assets/images/login/brief_player_card_selected_bg.png" className={styles.glow} />
      <span className={styles.person}>
        <span className={styles.avatar} style={plate('assets/images/login/brief_player_card_avatar_bg.png')}>
          <NetworkImageView
            url={avatar}
            width="80%"
            height="80%"
            className={styles.face}
            placeholder="assets/images/common/default_avatar.png"
          />
        </span>
        <span className={styles.facts}>
          <b className={styles.name}>{name}</b>
          <AssetImage name="assets/images/login/brief_player_card_name_divider.png" className={styles.rule} />
          <span className={styles.row}>
            <Fact name={translate('gender_title')}>{gender && genderName(gender)}</Fact>
            <Fact name={translate('create_identity_age')}>{age ?? '-'}</Fact>
          </span>
          <Fact name={translate('player_card_coc_review_base_career')}>{career}</Fact>
        </span>
      </span>
      <AssetImage name="assets/images/login/brief_player_card_partition_divider.png" className={styles.partition} />
      <span className={styles.heading}>{translate('player_card_backstory')}:</span>
      <FadingEdgeScrollView axis="vertical" className={styles.story}>
        <span className={styles.scroller}>
          <span>{backgroundStory}</span>
        </span>
      </FadingEdgeScrollView>
    </PressFade>
  )
})

const CreateIdentityCard = observer(function CreateIdentityCard({ onPressed }: { onPressed: () => void }) {
  return (
    <PressFade className={styles.create} style={plate('assets/images/login/player_card_created_card_bg.png')} onPressed={onPressed}>
      <AssetImage name="assets/images/login/player_card_created_placeholder.png" className={styles.placeholder} />
      <b>{translate('create_identity_title')}</b>
      <span className={styles.invitation}>{translate('create_identity_desc')}</span>
    </PressFade>
  )
})

const Placeholders = () => (
  <div className={styles.tiles} aria-busy="true">
    {[0, 1, 2].map((place) => (
      <span key={place} className={`${styles.tile} ${styles.waiting}`} style={cardPlate} />
    ))}
  </div>
)

const Identities = observer(function Identities({ controller }: { controller: PlayerCardSelectionController }) {
  const { items, status, selectedCard, selectPlayerCard, refreshFirstPage } = controller
  if (status === 'STATUS_EMPTY') return null
  return (
    <PageStatusView status={status} backgroundColor="transparent" loadingView={<Placeholders />} onRetry={refreshFirstPage}>
      <div
        className={styles.tiles}
        role="radiogroup"
        aria-label={translate('choose_your_identity')}
        data-chosen={!!selectedCard || undefined}
      >
        {items.map((card) => (
          <SystemPlayerCardTile key={card.id} card={card} selected={card === selectedCard} onPressed={selectPlayerCard} />
        ))}
      </div>
    </PageStatusView>
  )
})

export default observer(function PlayerCardSelectionPage() {
  const controller = useController(PlayerCardSelectionController)
  const { status, selectedCard, refreshFirstPage, createIdentity, confirmEnter } = controller
  return (
    <FirstStepPage showBack title={translate('choose_your_identity')} subtitle={translate('choose_your_identity_desc')}>
      <RefreshableList className={styles.list} onRefresh={refreshFirstPage}>
        <Identities controller={controller} />
        {status !== 'STATUS_LOADING' && <CreateIdentityCard onPressed={() => void createIdentity()} />}
      </RefreshableList>
      {selectedCard && <EnterWorldButton onPressed={() => void confirmEnter()} />}
    </FirstStepPage>
  )
})
