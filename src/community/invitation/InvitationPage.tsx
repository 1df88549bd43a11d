import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import { type TextKey, textPlace, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { AppButton } from '../../ui/controls/AppButton'
import { AssetImage } from '../../ui/controls/AssetImage'
import { DashedLine } from '../../ui/controls/DashedLine'
import { PageFrame } from '../../ui/controls/PageFrame'
import { PressFade } from '../../ui/controls/PressFade'
import { StepProgressOutline } from '../../ui/controls/StepProgressOutline'
import { giftPicture, giftsAsLaidOut, type InvitationGift, progressOf } from './gifts'
import { InvitationController } from './InvitationController'
import styles from './InvitationPage.module.css'

export { InvitationController }

interface CountProps {
  title: TextKey
  count: number | undefined
  unit: TextKey
}
const Count = observer(function Count({ title, count, unit }: CountProps) {
  return (
    <div className={styles.count}>
      <span className={styles.countTitle}>{translate(title)}</span>
      <span className={styles.number}>
        {count ?? '-'}
        {count !== undefined && <small>{translate(unit)}</small>}
      </span>
    </div>
  )
})

const Gift = observer(function Gift({ gift, friends }: { gift: InvitationGift; friends: number }) {
  const isReached = gift.friend <= friends
  return (
    <li className={styles.gift}>
      <AssetImage name={giftPicture(gift)} size={48} />
      <span className={styles.coins}>{gift.coins + translate('coin_unit')}</span>
      <span className={`${styles.state} ${isReached ? styles.reached : ''}`}>
        {translate(isReached ? 'invitation_complete_title' : 'invitation_uncomplete_title')}
      </span>
    </li>
  )
})

const Track = observer(function Track({ friends }: { friends: number }) {
  return (
    <div className={styles.track}>
      <div className={styles.way}>
        <StepProgressOutline steps={progressOf(friends)} />
      </div>
      <ol className={styles.gifts}>
        {giftsAsLaidOut.map((gift) => (
          <Gift key={gift.friend} gift={gift} friends={friends} />
        ))}
      </ol>
    </div>
  )
})

const CodeCard = observer(function CodeCard({ invitation }: { invitation: InvitationController }) {
  return (
    <div className={styles.code}>
      <DashedLine className={styles.tear} color="#ffffff80" />
      <span>{translate('invitation_code_title')}</span>
      <PressFade className={styles.copy} fingerSized onPressed={() => void invitation.copy()}>
        {invitation.codeText}
        <AssetImage name="assets/images/chat/chat_message_copy.png" size={16} tint="white" />
      </PressFade>
    </div>
  )
})

const rules: readonly { text: TextKey; highlights?: readonly TextKey[] }[] = [
  { text: 'invitation_rule_1' },
  { text: 'invitation_rule_2', highlights: ['invitation_rule_2_highlight_1', 'invitation_rule_2_highlight_2'] },
  { text: 'invitation_rule_3', highlights: ['invitation_rule_3_highlight'] },
  { text: 'invitation_rule_4' },
  { text: 'invitation_rule_5' },
  { text: 'invitation_rule_6' },
  { text: 'invitation_rule_7' },
]
const Rules = observer(function Rules() {
  return (
    <section className={styles.rules}>
      <h2>{translate('invitation_rule_title')}</h2>
      {rules.map(({ text, highlights = [] }) => (
        <p key={text}>
          {translate(text)
            .split(textPlace)
            .map((piece, place, { length }) => {
              const highlight = place < length - 1 ? highlights[place] : undefined
              return (
                <Fragment key={place}>
                  {piece}
                  {highlight && <strong>{translate(highlight)}</strong>}
                </Fragment>
              )
            })}
        </p>
      ))}
    </section>
  )
})

/** Friends are invited with the user's own code; the track shows what they bring. */
export default observer(function InvitationPage() {
  const invitation = useController(InvitationController)
  const { friends, coins } = invitation
  return (
    <div className={styles.page}>
      <AssetImage name="assets/images/invitation/invitation_bg.png" className={styles.background} fit="cover" />
      <PageFrame leading="close" topBarColor="transparent" pageColor="transparent" scrolls>
        <div className={styles.content}>
          <h1 className={styles.title}>{translate('invitation_title')}</h1>
          <p className={styles.subtitle}>{translate('invitation_subtitle')}</p>
          <div className={styles.card}>
            <div className={styles.counts}>
              <Count title="invitation_count" count={friends} unit="invitation_count_unit" />
              <DashedLine axis="vertical" color="#0a0a0e33" />
              <Count title="invitation_coin_count" count={coins} unit="coin_unit" />
            </div>
            <Track friends={friends ?? 0} />
          </div>
          <CodeCard invitation={invitation} />
          <AppButton className={styles.invite} height={46} label={translate('invitation_now')} onPressed={() => void invitation.share()} />
          <Rules />
        </div>
      </PageFrame>
    </div>
  )
})
