import { observer } from 'mobx-react-lite'
import type { CocCreationStep } from '../../records/enums'
import type { PlayerCard } from '../../records/playerCard'
import { AttributesStep } from './AttributesStep'
import styles from './CocStepView.module.css'
import { FateStep } from './FateStep'
import { ItemsStep } from './ItemsStep'
import { ProfileStep } from './ProfileStep'
import { ReviewStep } from './ReviewStep'
import { SkillPointStep } from './SkillPointStep'
import { SkillStep } from './SkillStep'

const views = {
  attributes: AttributesStep,
  fate: FateStep,
  skill: SkillStep,
  skillPoint: SkillPointStep,
  profile: ProfileStep,
  item: ItemsStep,
  review: ReviewStep,
} as const

/** The page of one step, which scrolls under the button at the bottom. */
export const CocStepView = observer(function CocStepView({ step, card }: { step: CocCreationStep; card: PlayerCard }) {
  const View = views[step]
  return (
    <div className={styles.scroll}>
      <div className={styles.step}>
        <View card={card} />
      </div>
    </div>
  )
})
