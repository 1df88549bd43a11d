import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { SexIcon } from '../../creations/tiles/SexIcon'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { longestName, shownPart } from '../../kit/text'
import { PressFade } from '../../ui/controls/PressFade'
import { dismissKeyboard } from '../../ui/forms/keyboard'
import { Avatar } from '../../ui/pictures/Avatar'
import type { ChatController } from './ChatController'
import styles from './ChatHeaderBar.module.css'

interface HeaderProps {
  chat: ChatController
  leading?: ReactNode
  trailing?: ReactNode
}

/** The character's name and picture. They are golden while the character's memory is active. */
export const ChatHeaderBar = observer(function ChatHeaderBar({ chat, leading, trailing }: HeaderProps) {
  const { character } = chat
  const openCharacter = () => {
    dismissKeyboard()
    if (character) void nav.openRoute('/character', character)
  }
  return (
    <header className={styles.header}>
      {leading}
      {character && (
        <h1 className={styles.heading}>
          <PressFade className={`${styles.character} ${character.isMemoryOn ? styles.remembers : ''}`} onPressed={openCharacter}>
            <span className={styles.ring}>
              <Avatar url={character.avatar} size={36} />
            </span>
            <span className={styles.texts}>
              <span className={styles.nameLine}>
                <span className={styles.name}>{shownPart(character.aiName, longestName) ?? ' '}</span>
                <SexIcon character={character} size={14} />
              </span>
              <span className={styles.kind}>{translate(character.isSandbox ? 'custom_character_sandbox_title' : 'entity_name')}</span>
            </span>
          </PressFade>
        </h1>
      )}
      {character && trailing}
    </header>
  )
})
