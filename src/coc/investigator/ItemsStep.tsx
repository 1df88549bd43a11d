import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { textByLocale, translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { PlayerCardItem } from '../../records/playerCard'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { EditableItemList, type EditableItemListHandle } from '../../ui/lists/EditableItemList'
import { CocCreationController } from './CocCreationController'
import type { CocItemsStepController } from './CocItemsStepController'
import styles from './ItemsStep.module.css'
import { PlateInput, SectionTitle } from './parts'
import { mostItems } from './rules'

interface ItemFormProps {
  step: CocItemsStepController
  item: PlayerCardItem
  index: number
  onDelete: () => void
}
const ItemForm = observer(function ItemForm({ step, item, index, onDelete }: ItemFormProps) {
  // Chinese and Japanese need fewer characters.
  const share = textByLocale(1, { zh: 2, ja: 2 })
  return (
    <div className={styles.item}>
      <div className={styles.heading}>
        <AssetImage name="assets/images/player_card/player_card_coc_creation_equipment_icon.png" size={20} />
        {translate('player_card_coc_review_item')} {index + 1}
        {step.items.length > 1 && (
          <IconButton
            className={styles.delete}
            icon="assets/images/player_card/player_card_coc_equipment_delete_icon.png"
            label={translate('delete')}
            size={20}
            onPressed={onDelete}
          />
        )}
      </div>
      <PlateInput
        shape="normal"
        value={item.name}
        hint={translate('player_card_coc_items_name_input_hint')}
        maxLength={20 / share}
        onChanged={(name) => step.change(item, { name })}
      />
      <PlateInput
        shape="area"
        value={item.effect}
        hint={translate('player_card_coc_items_desc_input_hint')}
        maxLength={100 / share}
        onChanged={(effect) => step.change(item, { effect })}
      />
    </div>
  )
})

export const ItemsStep = observer(function ItemsStep() {
  const step = useController(CocCreationController).steps.item
  const list = useRef<EditableItemListHandle>(null)
  return (
    <>
      <SectionTitle>{translate('player_card_coc_items_inventory')}</SectionTitle>
      <div className={styles.list}>
        <EditableItemList
          ref={list}
          items={step.items}
          deletable={false}
          spacing={24}
          maxCount={mostItems}
          itemBuilder={(index, item) => (
            <ItemForm step={step} item={item} index={index} onDelete={() => void list.current?.deleteItemAt(index)} />
          )}
          onRemoved={step.deleteItemAt}
          onAddItem={step.addItem}
          addButton={
            <span className={styles.add}>
              <AssetImage name="assets/images/player_card/player_card_coc_creation_add.png" size={24} label={translate('add')} />
              {step.items.length}/{mostItems}
            </span>
          }
        />
      </div>
      {!step.hasDecided && (
        <PressFade className={styles.none} fingerSized onPressed={step.decide}>
          {translate('player_card_coc_creation_step_item_none')}
        </PressFade>
      )}
    </>
  )
})
