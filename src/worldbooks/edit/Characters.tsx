import { observer } from 'mobx-react-lite'
import { translate } from '../../i18n/translate'
import { AssetImage } from '../../ui/controls/AssetImage'
import { IconButton } from '../../ui/controls/IconButton'
import { PressFade } from '../../ui/controls/PressFade'
import { sectionTitle } from '../../ui/forms/FormCard'
import { TitledField } from '../../ui/forms/TitledField'
import { Avatar } from '../../ui/pictures/Avatar'
import { mostCharacters } from '../characterSelect/WorldBookCharacterSelectController'
import styles from './Characters.module.css'
import type { WorldBookEditController } from './WorldBookEditController'

/** Who takes part in a world, and the way to choose more of them. */
export const Characters = observer(function Characters({ form }: { form: WorldBookEditController }) {
  const { characters } = form.content
  return (
    <TitledField title={translate('world_book_story_character_selecte_title')} titleStyle={sectionTitle}>
      <ul className={styles.slots}>
        {characters.slice(0, mostCharacters).map(({ id, avatar, aiName }, place) => (
          <li key={id ?? place}>
            <Avatar url={avatar} size={46} />
            <span className={styles.name}>{aiName}</span>
            <IconButton
              className={styles.remove}
              icon="assets/images/payment/payment_close.png"
              size={16}
              label={`${translate('delete')}: ${aiName}`}
              onPressed={() => form.removeCharacter(place)}
            />
          </li>
        ))}
        {characters.length < mostCharacters && (
          <li>
            <PressFade className={styles.add} onPressed={() => void form.chooseCharacters()}>
              <span className={styles.circle}>
                <AssetImage name="assets/images/common/add.png" size={12} />
              </span>
              {translate('add')}
            </PressFade>
          </li>
        )}
      </ul>
    </TitledField>
  )
})
