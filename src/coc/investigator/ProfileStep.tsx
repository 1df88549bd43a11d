import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { PersonGender } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { CocCreationController } from './CocCreationController'
import type { CocProfileStepController } from './CocProfileStepController'
import { genderButton, genderName } from './facts'
import styles from './ProfileStep.module.css'
import { PlateInput, Portrait, SectionTitle } from './parts'

/** Japanese keyboards also enter wide digits. */
const digitsOnly = (text: string) => text.normalize('NFKC').replace(/\D/g, '')

const Genders = observer(function Genders({ step }: { step: CocProfileStepController }) {
  return (
    <div className={styles.genders} role="radiogroup" aria-label={translate('player_card_coc_creation_step_profile_gender')}>
      {PersonGender.map((gender) => {
        const isSelected = step.card.gender === gender
        return (
          <PressFade
            key={gender}
            role="radio"
            aria-checked={isSelected}
            label={genderName(gender)}
            onPressed={() => step.selectGender(gender)}
          >
            <AssetImage name={genderButton(gender, isSelected)} size={72} />
          </PressFade>
        )
      })}
    </div>
  )
})

export const ProfileStep = observer(function ProfileStep() {
  const step = useController(CocCreationController).steps.profile
  const { card } = step
  return (
    <>
      <SectionTitle>{translate('player_card_coc_creation_step_profile_avatar')}</SectionTitle>
      <PressFade label={translate('player_card_coc_creation_step_profile_avatar')} onPressed={() => void step.chooseAvatar()}>
        <Portrait
          url={card.avatar}
          size={120}
          frame="assets/images/player_card/player_card_coc_profile_avatar_add_border.png"
          empty="assets/images/player_card/player_card_coc_profile_avatar_add.png"
        />
      </PressFade>
      <SectionTitle>{translate('player_card_coc_creation_step_profile_name')}</SectionTitle>
      <PlateInput
        shape="normal"
        value={card.name ?? ''}
        hint={translate('player_card_coc_creation_step_profile_name_hint_text')}
        maxLength={20}
        onChanged={(name) => {
          card.name = name
        }}
      />
      <SectionTitle>{translate('player_card_coc_creation_step_profile_gender')}</SectionTitle>
      <Genders step={step} />
      <SectionTitle>{translate('player_card_coc_creation_step_profile_age')}</SectionTitle>
      <PlateInput
        shape="normal"
        value={card.age === undefined ? '' : String(card.age)}
        hint={translate('player_card_coc_creation_step_profile_age_hint_text')}
        maxLength={4}
        inputMode="numeric"
        filter={digitsOnly}
        onChanged={step.setAge}
      />
      <SectionTitle>{translate('player_card_coc_creation_step_profile_back_story')}</SectionTitle>
      <PlateInput
        shape="area"
        value={card.backgroundStory ?? ''}
        hint={translate('player_card_coc_creation_step_profile_back_story_hint_text')}
        maxLength={500}
        onChanged={(story) => {
          card.backgroundStory = story
        }}
      />
    </>
  )
})
