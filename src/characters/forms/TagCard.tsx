import { observer } from 'mobx-react-lite'
import { showAddCustomTagSheet } from '../../creations/tags/CustomTagSheet'
import { AddTagButton, OwnTag } from '../../creations/tags/OwnTag'
import { textByLocale, translate } from '../../i18n/translate'
import { chooseByArrows } from '../../ui/controls/arrowKeys'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { FormCard } from '../../ui/forms/FormCard'
import { TipRow } from '../../ui/forms/TipRow'
import { TitledField } from '../../ui/forms/TitledField'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { type CharacterDraft, mostTags } from './CharacterDraft'
import { characterCategories } from './categories'
import styles from './forms.module.css'

interface TagProps {
  draft: CharacterDraft
}

const Categories = observer(function Categories({ draft }: TagProps) {
  const { all, isLoading } = characterCategories
  // A character keeps a category that is no longer offered.
  const { mainCategory } = draft
  const offered = mainCategory && !all.some((label) => label.isSameLabel(mainCategory)) ? [mainCategory, ...all] : all
  const status = offered.length ? 'STATUS_CONTENT' : isLoading ? 'STATUS_LOADING' : 'STATUS_ERROR'
  return (
    <PageStatusView status={status} backgroundColor="transparent" onRetry={() => void characterCategories.load()}>
      <div className={styles.chips} role="radiogroup" aria-label={translate(draft.categoryTitle)} onKeyDown={chooseByArrows}>
        {offered.map((label, place) => (
          <SelectableChip
            key={label.categoryId ?? place}
            role="radio"
            label={label.name ?? ''}
            selected={!!mainCategory?.isSameLabel(label)}
            selectedColor="accent"
            unselectedColor="field"
            unselectedTextColor="textBody"
            padding="7px 14px"
            onTap={() => {
              draft.mainCategory = label
            }}
          />
        ))}
      </div>
    </PageStatusView>
  )
})

const OwnTags = observer(function OwnTags({ draft }: TagProps) {
  const add = async () => {
    const name = await showAddCustomTagSheet(textByLocale(20, { zh: 10, ja: 10 }))
    if (name) draft.addTag(name)
  }
  return (
    <TitledField
      title={translate('custom_character_tag_title')}
      titleTrailing={
        <span className={styles.count}>
          {draft.tags.length}/{mostTags}
        </span>
      }
      gap={<TipRow className={styles.tip} text={translate('custom_character_tag_tip')} />}
    >
      <div className={styles.chips}>
        {draft.tags.map((tag) => (
          <OwnTag key={tag} name={tag} onRemove={() => draft.removeTag(tag)} />
        ))}
        {draft.tags.length < mostTags && <AddTagButton label={translate('world_book_create_add_tag_title')} onPressed={() => void add()} />}
      </div>
    </TitledField>
  )
})

export const TagCard = observer(function TagCard({ draft }: TagProps) {
  return (
    <FormCard title={translate('creation_character_module_category_and_tag_title')}>
      <TitledField title={translate(draft.categoryTitle)} required>
        <Categories draft={draft} />
      </TitledField>
      <OwnTags draft={draft} />
    </FormCard>
  )
})
