import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { type TextKey, translate } from '../../i18n/translate'
import { smoothly } from '../../kit/motion'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { unfoldTime, useSmoothHeight } from '../../ui/controls/useSmoothHeight'
import { AiCreateButton } from '../../ui/forms/AiCreateButton'
import { FormCard } from '../../ui/forms/FormCard'
import type { CharacterDraft } from './CharacterDraft'
import { DraftFields } from './DraftField'
import styles from './forms.module.css'
import type { WritingHelp } from './WritingHelp'

const AiButton = observer(function AiButton({ help }: { help: WritingHelp }) {
  return <AiCreateButton isBusy={help.isBusy} onPressed={() => void help.write()} />
})

interface PersonaProps {
  draft: CharacterDraft
  help?: WritingHelp
}
export const PersonaCard = observer(function PersonaCard({ draft, help }: PersonaProps) {
  return (
    <FormCard title={translate('custom_character_description_title')} titleTrailing={help && <AiButton help={help} />}>
      <DraftFields draft={draft} names={draft.textsOn('persona')} />
    </FormCard>
  )
})

const longestScroll = 600

/** Scrolls to the beginning of a card, so that the user still sees it after it was folded. */
async function scrollToTop(card: HTMLElement | null) {
  const scroller = card?.parentElement
  if (!card || !scroller) return
  const hidden = scroller.getBoundingClientRect().top - card.getBoundingClientRect().top
  if (hidden <= 0) return
  scroller.scrollBy({ top: -hidden - 8, behavior: smoothly() })
  await new Promise((done) => {
    scroller.addEventListener('scrollend', done, { once: true })
    setTimeout(done, longestScroll)
  })
}

interface FoldableProps {
  draft: CharacterDraft
  help: WritingHelp
  title: TextKey
  tip?: TextKey
}
/** A card with texts that the AI can write. Folded, it makes room for the rest of the form. */
export const FoldableCard = observer(function FoldableCard({ draft, help, title, tip }: FoldableProps) {
  const { isUnfolded, names } = help
  const { box, beforeChange } = useSmoothHeight({ easing: 'linear' })
  const toggle = async () => {
    if (isUnfolded) await scrollToTop(box.current)
    beforeChange()
    help.isUnfolded = !isUnfolded
  }
  const subtitle: ReactNode = tip && <p className={styles.subtitle}>{translate(tip)}</p>
  return (
    <div ref={box} className={styles.foldable}>
      <FormCard title={translate(title)} titleTrailing={<AiButton help={help} />} gap={subtitle}>
        {isUnfolded && <DraftFields draft={draft} names={names} />}
        <PressFade className={styles.fold} aria-expanded={isUnfolded} onPressed={() => void toggle()}>
          {translate(isUnfolded ? 'character_v2_create_fold' : 'character_v2_create_unfold')}
          <span className={styles.arrow} style={{ transitionDuration: `${unfoldTime}ms` }}>
            <AssetImage name="assets/images/icons/icon_arrow_down.png" size={16} />
          </span>
        </PressFade>
      </FormCard>
    </div>
  )
})
