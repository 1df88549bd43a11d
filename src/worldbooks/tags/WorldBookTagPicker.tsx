import { observer } from 'mobx-react-lite'
import { type TextKey, textByLocale, translate } from '../../i18n/translate'
import type { CategoryLabel } from '../../records/character'
import { type WorldBookTagKind, WorldBookTagKind as WorldBookTagKinds } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { DashedBorderBox } from '../../ui/controls/DashedBorderBox'
import { PressFade } from '../../ui/controls/PressFade'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { spokenName } from '../../ui/text/spokenNames'
import { showAddCustomTagSheet } from './CustomTagSheet'
import styles from './WorldBookTagPicker.module.css'
import { mostTags, type WorldBookTags } from './WorldBookTags'

interface PickerProps {
  tags: WorldBookTags
}
const kinds = Object.keys(WorldBookTagKinds) as WorldBookTagKind[]
const questions: Record<WorldBookTagKind, TextKey> = {
  EPOCH: 'world_book_create_tag_epoch_des',
  CATEGORY: 'world_book_create_tag_category_des',
  OTHER: 'world_book_create_tag_more_des',
}

const Missing = ({ text }: { text: string }) => (
  <DashedBorderBox className={styles.missing} color="accent">
    {text}
  </DashedBorderBox>
)

const Chosen = observer(function Chosen({ tags }: PickerProps) {
  const addOwn = async () => {
    const name = await showAddCustomTagSheet(textByLocale(16, { zh: 8, ja: 8 }))
    if (name) tags.addOwn(name)
  }
  return (
    <div className={styles.chips}>
      {!tags.hasKind('EPOCH') && <Missing text={translate('world_book_tag_require_epoch_tips')} />}
      {!tags.hasKind('CATEGORY') && <Missing text={translate('world_book_tag_require_category_tips')} />}
      {tags.chosen.map((tag, place) => (
        <PressFade
          key={`${place}${tag.name}`}
          className={styles.tag}
          label={`${spokenName('delete')}: ${tag.name}`}
          onPressed={() => tags.remove(tag)}
        >
          <span>{tag.name}</span>
          <AssetImage name="assets/images/icons/icon_close.png" size={16} />
        </PressFade>
      ))}
      {!tags.isFull && (
        <PressFade className={styles.own} onPressed={() => void addOwn()}>
          <DashedBorderBox className={`${styles.missing} ${styles.add}`} color="accent">
            <AssetImage name="assets/images/common/add.png" size={16} tint="white" />
            {translate('world_book_create_add_tag_button_des')}
          </DashedBorderBox>
        </PressFade>
      )}
    </div>
  )
})

const Labels = observer(function Labels({ tags, kind }: PickerProps & { kind: WorldBookTagKind }) {
  return (
    <section className={styles.kind}>
      <h3 className={styles.question}>{translate(questions[kind])}</h3>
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
export const WorldBookTagPicker = observer(function WorldBookTagPicker({ tags }: PickerProps) {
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
      {kinds.map((kind) => (
        <Labels key={kind} tags={tags} kind={kind} />
      ))}
    </div>
  )
})
