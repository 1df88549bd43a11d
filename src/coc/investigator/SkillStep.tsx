import { observer } from 'mobx-react-lite'
import { translate, translateWithArgs } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { CocSkill } from '../../records/playerCard'
import { PressFade } from '../../ui/controls/PressFade'
import { plate } from '../../ui/theme/decorations'
import { CocCreationController } from './CocCreationController'
import type { CocSkillStepController } from './CocSkillStepController'
import { hasSpentPoints } from './card'
import { Notice, PlateButton, PlateInput, SectionTitle, Warning } from './parts'
import { mostSkills } from './rules'
import styles from './SkillStep.module.css'

const chipPlate = (isSelected: boolean) =>
  plate(`assets/images/player_card/player_card_coc_creation_option_${isSelected ? 'selected' : 'unselected'}.png`)

/** A name that needs a second line is set smaller. */
const fitName = (name: HTMLElement | null) => {
  name?.removeAttribute('data-long')
  name?.toggleAttribute('data-long', name.offsetHeight > 20)
}

const SkillChip = observer(function SkillChip({ skill, step }: { skill: CocSkill; step: CocSkillStepController }) {
  const { isSelected, name } = skill
  return (
    <PressFade
      role="checkbox"
      className={styles.chip}
      style={chipPlate(isSelected)}
      aria-checked={isSelected}
      aria-disabled={!isSelected && step.chosenCount >= mostSkills}
      onPressed={() => step.toggleSkill(skill)}
    >
      <span key={name} ref={fitName} className={styles.name}>
        {name}
      </span>
    </PressFade>
  )
})

const Skills = observer(function Skills({ step }: { step: CocSkillStepController }) {
  const { card, chosenCount } = step
  return (
    <>
      <SectionTitle>{translateWithArgs('player_card_coc_creation_step_skill_chosen', `${chosenCount}/${mostSkills}`)}</SectionTitle>
      <div className={styles.skills}>
        {card.skills.map((skill, index) => (
          <SkillChip key={index} skill={skill} step={step} />
        ))}
      </div>
      <SectionTitle>{translate('player_card_coc_creation_step_skill_custom_skill_title')}</SectionTitle>
      <PlateInput
        shape="normal"
        value={card.customSkill?.name ?? ''}
        hint={translate('player_card_coc_creation_step_skill_custom_skill_hint_text')}
        maxLength={20}
        onChanged={step.setCustomSkill}
      />
    </>
  )
})

export const SkillStep = observer(function SkillStep() {
  const step = useController(CocCreationController).steps.skill
  const { card, career, isGenerating } = step
  return (
    <>
      <Notice>{translate('player_card_coc_creation_step_skill_inner_subtitle')}</Notice>
      <PlateInput
        shape="long"
        value={career}
        hint={translate('player_card_coc_creation_step_skill_career_hint_text')}
        maxLength={15}
        onChanged={step.setCareer}
      />
      <p className={styles.example}>{translate('player_card_coc_creation_step_skill_career_example')}</p>
      <PlateButton
        label={translate('player_card_coc_creation_step_skill_career_confirm')}
        isWaiting={isGenerating}
        onPressed={career ? () => void step.generateSkills() : undefined}
      />
      {card.skills.length > 0 && <Skills step={step} />}
      {hasSpentPoints(card) && <Warning>{translate('player_card_coc_creation_skill_points_return_notice')}</Warning>}
    </>
  )
})
