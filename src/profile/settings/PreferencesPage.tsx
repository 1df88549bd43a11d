import { observer } from 'mobx-react-lite'
import { useId } from 'react'
import { characterCategories } from '../../characters/forms/categories'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { PersonGender } from '../../records/enums'
import { AppButton } from '../../ui/controls/AppButton'
import { PageFrame } from '../../ui/controls/PageFrame'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { GenderTiles } from '../../ui/forms/GenderTiles'
import { LoadingIndicator } from '../../ui/lists/LoadingIndicator'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { PreferencesController } from './PreferencesController'
import styles from './PreferencesPage.module.css'

export { PreferencesController }

const genderLabels = { MALE: 'user_gender_male', FEMALE: 'user_gender_female', OTHER: 'user_interested_gender_other' } as const
const genderLabel = (gender: PersonGender) => translate(genderLabels[gender])

interface ChoicesProps {
  question: string
  offered: readonly { id?: string; name?: string }[]
  /** The ids of the chosen ones. */
  chosen: readonly string[]
  onChosen: (ids: readonly string[]) => void
  isLoading: boolean
  onRetry: () => void
}
const Choices = observer(function Choices({ question, offered, chosen, onChosen, isLoading, onRetry }: ChoicesProps) {
  const title = useId()
  const status = offered.length ? 'STATUS_CONTENT' : isLoading ? 'STATUS_LOADING' : 'STATUS_ERROR'
  const toggle = (id: string) => onChosen(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id])
  return (
    <section className={styles.choices}>
      <h2 id={title} className={styles.question}>
        {question}
      </h2>
      <PageStatusView status={status} backgroundColor="transparent" loadingView={<LoadingIndicator size={32} />} onRetry={onRetry}>
        {/* biome-ignore lint/a11y/useSemanticElements: a fieldset cannot be laid out as a row everywhere */}
        <div className={styles.chips} role="group" aria-labelledby={title}>
          {offered.map(({ id = '', name = '' }) => (
            <SelectableChip
              key={id}
              className={styles.chip}
              role="checkbox"
              label={name}
              selected={chosen.includes(id)}
              selectedColor="accent"
              unselectedColor="card"
              unselectedTextColor="textBody"
              onTap={() => toggle(id)}
            />
          ))}
        </div>
      </PageStatusView>
    </section>
  )
})

export default observer(function PreferencesPage() {
  const preferences = useController(PreferencesController)
  const genderQuestion = useId()
  return (
    <PageFrame title={translate('profile_preference')}>
      <div className={styles.page}>
        <div className={styles.form}>
          <h2 id={genderQuestion} className={styles.question}>
            {translate('user_improve_interested_gender_tips')}
          </h2>
          <GenderTiles
            size={60}
            value={preferences.gender}
            labelOf={genderLabel}
            onChanged={(gender) => {
              preferences.gender = gender
            }}
            labelledBy={genderQuestion}
          />
          <Choices
            question={translate('user_preference_story_tips')}
            offered={preferences.offeredTopics}
            chosen={preferences.topics}
            onChosen={(topics) => {
              preferences.topics = topics
            }}
            isLoading={preferences.isLoadingTopics}
            onRetry={() => void preferences.loadTopics()}
          />
          <Choices
            question={translate('user_preference_entity_tips')}
            offered={characterCategories.all}
            chosen={preferences.styles}
            onChosen={(styles) => {
              preferences.styles = styles
            }}
            isLoading={characterCategories.isLoading}
            onRetry={() => void characterCategories.load()}
          />
        </div>
        <div className={styles.bar}>
          <AppButton label={translate('save')} disabled={!preferences.canSave} onPressed={() => void preferences.save()} />
        </div>
      </div>
    </PageFrame>
  )
})
