import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { translate } from '../../i18n/translate'
import { useController } from '../../kit/NavigatorView'
import type { CharacterRecord } from '../../records/character'
import type { WorldBookConversation } from '../../records/chat'
import type { WorldBookRecord } from '../../records/worldBook'
import type { AssetName } from '../../ui/assetNames'
import { AssetImage } from '../../ui/controls/AssetImage'
import { PressFade } from '../../ui/controls/PressFade'
import { NetworkImageView } from '../../ui/pictures/NetworkImageView'
import { assetAddress } from '../../ui/theme/assetAddress'
import { fadeGradient } from '../../ui/theme/decorations'
import { ConversationsView } from './ConversationsView'
import { useConversationMenu } from './useConversationMenu'
import styles from './WorldBookConversationList.module.css'
import { WorldBookConversationListController } from './WorldBookConversationListController'
import { summaryOf, turnCountText } from './worldBookSummary'

const picture = (name: AssetName) => `url("${assetAddress(name)}")`
const shade = { background: fadeGradient({ color: '#17122b', reverse: true, middleStop: 0.6 }) }

const stripPictures = [
  'assets/images/chat/world_book_conversation_characters_short.png',
  'assets/images/chat/world_book_conversation_characters_middle.png',
  'assets/images/chat/world_book_conversation_characters_long.png',
] as const

function Characters({ characters }: { characters: readonly CharacterRecord[] }) {
  const strip = stripPictures[Math.min(characters.length, stripPictures.length) - 1]
  if (!strip) return null
  return (
    <span className={`${styles.characters} ${characters.length > 2 ? styles.many : ''}`} style={{ borderImageSource: picture(strip) }}>
      {characters.map((character, index) => (
        <NetworkImageView
          key={character.id ?? index}
          className={styles.avatar}
          url={character.avatar}
          width={28}
          height={28}
          placeholder="assets/images/common/default_avatar.png"
        />
      ))}
    </span>
  )
}

const Summary = observer(function Summary({ conversation }: { conversation: WorldBookConversation }) {
  const text = useMemo(() => computed(() => summaryOf(conversation)), [conversation]).get()
  return (
    <span className={styles.summary}>
      <span className={styles.part}>
        <AssetImage name="assets/images/chat/world_book_conversation_event.png" size={14} />
        {translate('world_book_summary_short_title')}
      </span>
      <AssetImage name="assets/images/chat/world_book_conversation_divider.png" width="100%" height={7} />
      <span className={styles.text}>{text}</span>
    </span>
  )
})

const Info = observer(function Info({ worldBook, conversation }: { worldBook: WorldBookRecord; conversation: WorldBookConversation }) {
  return (
    <span className={styles.info} style={{ borderImageSource: picture('assets/images/chat/world_book_conversation_info.png') }}>
      <span className={styles.turns}>
        <span>{translate('conversation_rounds_title')}</span>
        <span className={styles.count}>{turnCountText(conversation)}</span>
      </span>
      {worldBook.verifyState !== 'FORBIDDEN' && <Summary conversation={conversation} />}
    </span>
  )
})

interface CellProps {
  list: WorldBookConversationListController
  conversation: WorldBookConversation
}
const WorldBookConversationCell = observer(function WorldBookConversationCell({ list, conversation }: CellProps) {
  const { worldBook } = conversation
  const isDisabled = worldBook?.verifyState === 'FORBIDDEN'
  const menu = useConversationMenu(list, conversation)
  return (
    <div className={styles.place} {...menu}>
      <PressFade className={styles.card} onPressed={() => void list.openConversation(conversation)}>
        <span className={styles.cover}>
          <NetworkImageView url={isDisabled ? undefined : worldBook?.image} alignment="top" />
        </span>
        <span className={styles.shade} style={shade} />
        <span className={styles.banner} style={{ backgroundImage: picture('assets/images/chat/world_book_conversation_title.png') }}>
          <span className={styles.title}>{worldBook?.displayName}</span>
        </span>
        {worldBook && <Info worldBook={worldBook} conversation={conversation} />}
        {!isDisabled && <Characters characters={worldBook?.aiRole ?? []} />}
      </PressFade>
    </div>
  )
})

/** The world books that the user has played. */
export const WorldBookConversationList = observer(function WorldBookConversationList() {
  const list = useController(WorldBookConversationListController, () => new WorldBookConversationListController())
  return (
    <ConversationsView list={list}>
      {(conversation) => <WorldBookConversationCell list={list} conversation={conversation} />}
    </ConversationsView>
  )
})
