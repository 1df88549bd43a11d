import { observer } from 'mobx-react-lite'
import { type TextKey, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import { CocSkill, type SkillPointEntry } from '../../records/playerCard'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { plate } from '../../ui/theme/decorations'
import { CocCreationController } from './CocCreationController'
import type { CocSkillPointStepController, PointKind } from './CocSkillPointStepController'
import { Notice, OnPanelEdge, PlateButton, Warning } from './parts'
import { useRepeatWhilePressed } from './repeatWhilePressed'
import styles from './SkillPointStep.module.css'

interface RowProps {
  step: CocSkillPointStepController
  row: SkillPointEntry
}
const Stepper = observer(function Stepper({ step, row, kind }: RowProps & { kind: PointKind }) {
  const add = () => step.addPoint(row, kind)
  const remove = () => step.removePoint(row, kind)
  const points = step.pointsIn(row, kind)
  const remember = () => () => step.setPoints(row, kind, points)
  const addButton = useRepeatWhilePressed(add, remember)
  const removeButton = useRepeatWhilePressed(remove, remember)
  return (
    <span className={styles.stepper}>
      <IconButton
        ref={addButton}
        icon="assets/images/player_card/player_card_coc_creation_add.png"
        label={translate('player_card_coc_creation_step_skill_point_add')}
        size={20}
        aria-disabled={!!step.limitOf(row, kind)}
        onPressed={add}
      />
      <span className={styles.points}>{points}</span>
      <IconButton
        ref={removeButton}
        icon="assets/images/player_card/player_card_coc_creation_minus.png"
        label={translate('player_card_coc_creation_step_skill_point_remove')}
        size={20}
        aria-disabled={points < 1}
        onPressed={remove}
      />
    </span>
  )
})

const PointRow = observer(function PointRow({ step, row }: RowProps) {
  return (
    <li className={styles.row}>
      <span className={styles.name}>
        {row instanceof CocSkill ? row.name : translate('player_card_coc_creation_step_skill_point_credit_rating')}
      </span>
      <Stepper step={step} row={row} kind="occupation" />
      <Stepper step={step} row={row} kind="interest" />
    </li>
  )
})

const Budget = observer(function Budget({ step, kind }: { step: CocSkillPointStepController; kind: PointKind }) {
  return (
    <span className={styles.budget}>
      {translate(`player_card_coc_creation_step_skill_${kind}_point` satisfies TextKey)}
      <span className={styles.count}>
        {step.spent(kind)}/{step.budgets[kind]}
      </span>
    </span>
  )
})

export const SkillPointStep = observer(function SkillPointStep() {
  const step = useController(CocCreationController).steps.skillPoint
  return (
    <>
      <Notice>{translate('player_card_coc_creation_step_skill_point_inner_subtitle')}</Notice>
      <div className={styles.table} style={plate('assets/images/player_card/player_card_coc_creation_skill_point_bg.png')}>
        <div className={`${styles.row} ${styles.head}`}>
          <PressFade className={styles.name} onPressed={step.autoBalancePoints}>
            {translate('player_card_coc_creation_step_skill_name_subtitle')}
          </PressFade>
          <Budget step={step} kind="occupation" />
          <Budget step={step} kind="interest" />
        </div>
        <ul>
          {step.rows.map((row, index) => (
            <PointRow key={index} step={step} row={row} />
          ))}
        </ul>
      </div>
      <OnPanelEdge>
        <PlateButton
          icon={<AssetImage name="assets/images/player_card/player_card_coc_creation_dice.png" size={20} />}
          label={translate('player_card_coc_creation_step_skill_point_distribute_point')}
          onPressed={step.autoBalancePoints}
        />
      </OnPanelEdge>
      <Warning>{translate('player_card_coc_creation_step_skill_point_limit_notice')}</Warning>
    </>
  )
})
