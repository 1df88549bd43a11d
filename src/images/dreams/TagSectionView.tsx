import { observer } from 'mobx-react-lite'
import { useId, useRef } from 'react'
import { OwnTag } from '../../creations/tags/OwnTag'
import { type TextKey, translate } from '../../i18n/translate'
import { smoothly } from '../../kit/motion'
import type { ClassifierKind } from '../../records/enums'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { SelectableChip } from '../../ui/controls/SelectableChip'
import { tapRegion } from '../../ui/forms/keyboard'
import { TextField } from '../../ui/forms/TextField'
import { Folding } from '../../ui/lists/Folding'
import { type DreamTag, type TagSection, tagName } from './TagSection'
import styles from './TagSectionView.module.css'

const texts: Record<ClassifierKind, [title: TextKey, examples: TextKey]> = {
  ACTION: ['make_dream_action_title', 'make_dream_action_subtitle'],
  EXPRESSION: ['make_dream_emotion_title', 'make_dream_emotion_subtitle'],
  CLOTHING: ['make_dream_dress_title', 'make_dream_dress_subtitle'],
  STUFF: ['make_dream_ornament_title', 'make_dream_ornament_subtitle'],
  SCENE: ['make_dream_scene_title', 'make_dream_scene_subtitle'],
  VISION: ['make_dream_vision_title', 'make_dream_vision_subtitle'],
}
const longestTag = 64

const Editor = observer(function Editor({ section }: { section: TagSection }) {
  const { kind, tags, suggestions, text } = section
  const [title, examples] = texts[kind]
  const chosen = useRef<HTMLDivElement>(null)
  const add = (tag: DreamTag) => {
    section.add(tag)
    // The keyboard leaves little room below the field, so the new tag is scrolled into view.
    requestAnimationFrame(() => chosen.current?.lastElementChild?.scrollIntoView({ behavior: smoothly(), block: 'nearest' }))
  }
  const enter = (typed: string) => {
    add(typed)
    section.text = ''
  }
  return (
    <div className={styles.editor} {...tapRegion}>
      <div className={styles.field}>
        <TextField
          value={text}
          label={translate(title)}
          hint={translate(examples) + translate('make_dream_input_placeholder_suffix')}
          maxLength={longestTag}
          actionKey="done"
          onAction={enter}
          onChanged={(typed) => {
            section.text = typed
          }}
        />
      </div>
      {tags.length > 0 && (
        <div ref={chosen} className={styles.tags}>
          {tags.map((tag) => (
            <OwnTag key={tagName(tag)} name={tagName(tag)} onRemove={() => section.remove(tag)} />
          ))}
        </div>
      )}
      {suggestions.length > 0 && (
        <div className={styles.tags}>
          {suggestions.map((option, place) => (
            <SelectableChip
              key={option.id ?? place}
              selected={false}
              label={option.name ?? ''}
              padding="6px 12px"
              onTap={() => add(option)}
            />
          ))}
        </div>
      )}
    </div>
  )
})

interface TagSectionViewProps {
  section: TagSection
  isOpen: boolean
  onToggle: (section: TagSection) => void
}
/** What the user has chosen for one side of the scene; unfolded, where they choose it. */
export const TagSectionView = observer(function TagSectionView({ section, isOpen, onToggle }: TagSectionViewProps) {
  const { kind, tags } = section
  const [title, examples] = texts[kind]
  const id = useId()
  return (
    <div className={styles.section}>
      <PressFade className={styles.header} aria-expanded={isOpen} aria-controls={id} onPressed={() => onToggle(section)}>
        <span className={styles.title}>{translate(title)}</span>
        <span className={styles.summary}>
          <Folding shown={!isOpen}>
            <span className={`${styles.names} ${tags.length ? styles.chosen : ''}`}>
              {tags.length ? tags.map(tagName).join(', ') : translate(examples)}
            </span>
          </Folding>
        </span>
        <AssetImage className={styles.sign} name="assets/images/common/add.png" size={20} />
      </PressFade>
      <div id={id}>
        <Folding shown={isOpen}>
          <Editor section={section} />
        </Folding>
      </div>
    </div>
  )
})
