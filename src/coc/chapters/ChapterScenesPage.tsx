import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { translate, translateWithArgs } from '../../i18n/translate'
import { useController, useRoute } from '../../kit/NavigatorView'
import { IconButton } from '../../ui/controls/IconButton'
import { TitledField } from '../../ui/forms/TitledField'
import { TitledLineInput, TitledTextArea } from '../../ui/forms/titledInputs'
import { EditableItemList, type EditableItemListHandle } from '../../ui/lists/EditableItemList'
import { useDiscardQuestion } from '../../ui/overlays/discardQuestion'
import { TipIcon } from '../../ui/overlays/TipIcon'
import { ChapterScenesController, type PointEntry, pointTitle } from './ChapterScenesController'
import { PartPage } from './PartPage'
import { mostPoints, nameLength } from './parts'
import styles from './parts.module.css'
import { askToDeletePoint } from './questions'

export { ChapterScenesController }

interface SceneProps {
  scene: ChapterScenesController
}

const Name = observer(function Name({ scene }: SceneProps) {
  return (
    <TitledLineInput
      title={translate('world_book_chapter_scene_input_title')}
      value={scene.name}
      hint={translate('world_book_chapter_scene_input_hint_text')}
      maxLength={nameLength()}
      onChanged={(text) => {
        scene.name = text
      }}
    />
  )
})
const Setting = observer(function Setting({ scene }: SceneProps) {
  return (
    <TitledTextArea
      title={translate('world_book_chapter_scene_core_setting_title')}
      value={scene.setting}
      hint={translate('world_book_chapter_scene_core_setting_hint_text')}
      maxLength={200}
      baseHeight={114}
      autoGrow
      showExpandButton={false}
      onChanged={(text) => {
        scene.setting = text
      }}
    />
  )
})

interface PointCardProps {
  point: PointEntry
  index: number
  /** It has just been added. */
  isNew: boolean
  onRemove: () => void
}
const PointCard = observer(function PointCard({ point, index, isNew, onRemove }: PointCardProps) {
  return (
    <div className={styles.point}>
      <TitledLineInput
        title={pointTitle(index)}
        titleTrailing={
          <IconButton
            icon="assets/images/world_book/coc_chapter_explore_point_delete_icon.png"
            label={translate('delete')}
            size={20}
            onPressed={onRemove}
          />
        }
        value={point.name}
        hint={translate('world_book_chapter_scene_input_hint_text')}
        maxLength={nameLength()}
        autoFocus={isNew}
        onChanged={(text) => {
          point.name = text
        }}
      />
      <TitledTextArea
        title={translate('world_book_chapter_scene_explore_desc_input_title')}
        required={false}
        value={point.description}
        hint={translate('world_book_chapter_scene_explore_desc_hint_text')}
        maxLength={200}
        baseHeight={88}
        autoGrow
        showExpandButton={false}
        onChanged={(text) => {
          point.description = text
        }}
      />
    </div>
  )
})

const Points = observer(function Points({ scene }: SceneProps) {
  const { points } = scene
  const list = useRef<EditableItemListHandle>(null)
  const added = useRef<PointEntry>(undefined)
  const add = () => {
    scene.addPoint()
    added.current = scene.points.at(-1)
  }
  return (
    <TitledField
      title={translateWithArgs('world_book_chapter_scene_explore_input_title', points.length, mostPoints)}
      required
      titleTrailing={
        <TipIcon label={translate('world_book_chapter_about_scene_explore_title')}>
          <span className={styles.hint}>
            <strong>{translate('world_book_chapter_about_scene_explore_title')}</strong>
            {translate('world_book_chapter_about_scene_explore_content')}
          </span>
        </TipIcon>
      }
    >
      <EditableItemList
        ref={list}
        items={points}
        itemBuilder={(index, point) => (
          <PointCard point={point} index={index} isNew={point === added.current} onRemove={() => void list.current?.deleteItemAt(index)} />
        )}
        spacing={10}
        deletable={false}
        maxCount={mostPoints}
        addButtonLabel={translate('world_book_chapter_scene_explore_add_title')}
        onAddItem={add}
        confirmDelete={askToDeletePoint}
        onRemoved={scene.removePoint}
      />
    </TitledField>
  )
})

export default function ChapterScenesPage() {
  const scene = useController(ChapterScenesController)
  const { close } = useRoute()
  useDiscardQuestion(() => scene.hasChanges, close)
  return (
    <PartPage title={scene.title} form={scene} buttonLabel={translate('submit')} onDone={scene.submit} onDelete={() => void scene.delete()}>
      <Name scene={scene} />
      <Setting scene={scene} />
      <Points scene={scene} />
    </PartPage>
  )
}
