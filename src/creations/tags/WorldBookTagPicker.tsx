import { observer } from 'mobx-react-lite'
import { textByLocale, translate } from '../../i18n/translate'
import type { CategoryLabel } from '../../records/character'
import { type WorldBookTagKind, WorldBookTagKind as WorldBookTagKinds } from '../../records/enums'
import { worldBookTagHint } from '../../records/labels'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { PageStatusView } from '../../ui/lists/PageStatusView'
import { showAddCustomTagSheet } from './CustomTagSheet'
import { AddTagButton, OwnTag, WantedTag } from './OwnTag'
import styles from './WorldBookTagPicker.module.css'
import { mostTags, type WorldBookTags } from './WorldBookTags'

interface PickerProps {
  tags: WorldBookTags
}
const kinds = Object.keys(WorldBookTagKinds) as WorldBookTagKind[]

const Chosen = observer(function Chosen({ tags }: PickerProps) {
  const addOwn = async () => {
    const name = await showAddCustomTagSheet(textByLocale(16, { zh: 8, ja: 8 }))
    if (name) tags.addOwn(name)
  }
  return (
    <div className={styles.chips}>
      {!tags.hasKind('EPOCH') && <WantedTag label={translate('world_book_tag_require_epoch_tips')} />}
      {!tags.hasKind('CATEGORY') && <WantedTag label={translate('world_book_tag_require_category_tips')} />}
      {tags.chosen.map((tag, place) => (
        <OwnTag key={`${place}${tag.name}`} name={tags.nameOf(tag)} onRemove={() => tags.remove(tag)} />
      ))}
      {!tags.isFull && <AddTagButton label={translate('world_book_create_add_tag_button_des')} onPressed={() => void addOwn()} />}
    </div>
  )
})

const Labels = observer(function Labels({ tags, kind }: PickerProps & { kind: WorldBookTagKind }) {
  return (
    <section className={styles.kind}>
      <h3 className={styles.question}>{worldBookTagHint(kind)}</h3>
      <div className={styles.chips}>
        {tags.labelsOf(kind).map((label: CategoryLabel) => (
          <SelectableChip
            key={label.id ?? label.name}
            className={styles.label}
            label={label.name ?? ''}
            selected={tags.has(label)}
            selectedColor="accent"
            unselectedColor="#373737"
            unselectedTextColor="text"
            onTap={() => tags.toggle(label)}
          />
        ))}
      </div>
    </section>
  )
})

/** The tags of a world: an era, a category, and whatever else describes it. */
export const WorldBookTagPicker = observer(function WorldBookTagPicker({ tags, onRetry }: PickerProps & { onRetry: () => void }) {
  return (
    <div className={styles.picker}>
      <section className={styles.kind}>
        <h3 className={styles.count}>
          {translate('world_book_create_choose_tag_des')}
          <span>
            {tags.chosen.length}/{mostTags}
          </span>
        </h3>
        <Chosen tags={tags} />
      </section>
      {tags.isStranded ? (
        <PageStatusView status="STATUS_ERROR" onRetry={onRetry}>
          {null}
        </PageStatusView>
      ) : (
        kinds.map((kind) => <Labels key={kind} tags={tags} kind={kind} />)
      )}
    </div>
  )
})
