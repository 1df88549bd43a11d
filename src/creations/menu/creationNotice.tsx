import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { hapticTap } from '../../phone/haptics'
import { readCreationNoticed, saveCreationNoticed } from '../../service/storedValues'
import { AppButton } from '../../ui/controls/AppButton'
import { PressFade } from '../../ui/controls/PressFade'
import { CheckControl } from '../../ui/controls/SelectableControl'
import { FadingScrollBox } from '../../ui/panels/FadingScrollBox'
import { HighlightedText } from '../../ui/text/HighlightedText'
import styles from './creationNotice.module.css'

const CreationNoticeDialog = observer(function CreationNoticeDialog({ onContinue }: { onContinue: () => void }) {
  const [agreed, setAgreed] = useState(false)
  return (
    <div className={styles.card}>
      <h2 className={styles.title}>{translate('creation_notice_title')}</h2>
      <FadingScrollBox className={styles.texts} tabIndex={0}>
        <p>
          <HighlightedText
            text={translate('creation_notice_intro')}
            keywords={[translate('creation_notice_intro_highlight')]}
            color="accentText"
            weight={600}
          />
        </p>
        <p>{translate('creation_notice_intro_sub')}</p>
        <ul className={styles.rules}>
          {translate('creation_notice_content_detail')
            .split('\n')
            .map((rule) => (
              <li key={rule}>{rule}</li>
            ))}
        </ul>
      </FadingScrollBox>
      <PressFade className={styles.agreement} role="checkbox" aria-checked={agreed} fingerSized onPressed={() => setAgreed(!agreed)}>
        <CheckControl selected={agreed} />
        {translate('creation_notice_agreement')}
      </PressFade>
      <AppButton label={translate('creation_notice_continue')} disabled={!agreed} onPressed={onContinue} />
    </div>
  )
})

const dialogName = 'creation-notice'
/**
 * The first time that a user creates something, they must accept the rules. If they close the dialog in another way, nothing
 * is created.
 */
export async function showCreationNoticeOnce(onAccepted: () => unknown) {
  if (readCreationNoticed()) return onAccepted()
  // Two quick taps may both get here.
  if (nav.top?.name === dialogName) return
  void hapticTap('medium')
  const accepts = await nav.openDialog<boolean>(({ close }) => <CreationNoticeDialog onContinue={() => close(true)} />, {
    name: dialogName,
  })
  if (!accepts) return
  saveCreationNoticed(true)
  return onAccepted()
}
