import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type TextKey, translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { hapticTap } from '../../phone/haptics'
import { saveCreationNoticed } from '../../service/storedValues'
import { PressFade } from '../controls/PressFade'
import { CheckControl } from '../controls/SelectableControl'
import { FadingScrollBox } from '../panels/FadingScrollBox'
import { PillButton } from './PillButton'
import styles from './PublicCreationStatement.module.css'

const StatementText = observer(function StatementText() {
  const content = translate('public_creation_statement_content')
  const split = translate('public_creation_statement_content_split')
  const headingEnd = content.indexOf(split) + split.length
  return (
    <FadingScrollBox className={styles.text} tabIndex={0}>
      <span className={styles.strong}>{content.slice(0, headingEnd)}</span>
      {content.slice(headingEnd)}
      <p className={`${styles.tips} ${styles.strong}`}>{translate('public_creation_statement_important_tips')}</p>
    </FadingScrollBox>
  )
})

interface AgreementProps {
  text: TextKey
  agreed: boolean
  onChanged: (agreed: boolean) => void
}
const Agreement = observer(function Agreement({ text, agreed, onChanged }: AgreementProps) {
  return (
    <PressFade className={styles.agreement} role="checkbox" aria-checked={agreed} fingerSized onPressed={() => onChanged(!agreed)}>
      <CheckControl selected={agreed} size={14} />
      <span>{translate(text)}</span>
    </PressFade>
  )
})

const PublicCreationStatementDialog = observer(function PublicCreationStatementDialog({ close }: { close: (isPublic: boolean) => void }) {
  const [followsRules, setFollowsRules] = useState(false)
  const [acceptsReview, setAcceptsReview] = useState(false)
  return (
    <div className={styles.card}>
      <h2 className={styles.title}>{translate('public_creation_statement_title')}</h2>
      <StatementText />
      <Agreement text="public_creation_statement_agreement_a" agreed={followsRules} onChanged={setFollowsRules} />
      <Agreement text="public_creation_statement_agreement_b" agreed={acceptsReview} onChanged={setAcceptsReview} />
      <div className={styles.buttons}>
        <PillButton quiet label={translate('make_private_title')} onPressed={() => close(false)} />
        <PillButton label={translate('confirm_public_title')} disabled={!followsRules || !acceptsReview} onPressed={() => close(true)} />
      </div>
    </div>
  )
})

/**
 * Asked each time before a work is published. Resolves with true for public, false for private, and nothing when the
 * dialog was closed without an answer.
 */
export async function showPublicCreationStatement(): Promise<boolean | undefined> {
  void hapticTap('medium')
  const isPublic = await nav.openDialog<boolean>(({ close }) => <PublicCreationStatementDialog close={close} />, { barrier: 0.5 })
  if (isPublic !== undefined) saveCreationNoticed(true)
  return isPublic
}
