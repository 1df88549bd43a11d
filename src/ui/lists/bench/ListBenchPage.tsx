import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { VList } from 'virtua'
import { runAfterNextFrame } from '../../../kit/frame'
import { PressFade } from '../../controls/PressFade'
import { KeyedListScrollView } from '../KeyedListScrollView'
import { Conversation, MessageRow } from '../MessageSample'
import styles from './ListBenchPage.module.css'

const numberOf = (args: unknown) => Number((args as { count?: string } | undefined)?.count ?? 5000)

const MessagesInVirtua = observer(function MessagesInVirtua({ talk }: { talk: Conversation }) {
  return (
    <VList data={talk.items} shift>
      {(message) => <MessageRow key={message.id} message={message} />}
    </VList>
  )
})

/** For measuring: a long conversation, beside the same one in another list and the barest list of text rows. */
export default function ListBenchPage(props: { arguments: unknown }) {
  const [talk] = useState(() => new Conversation(numberOf(props.arguments)))
  const [shown, setShown] = useState<'messages' | 'virtua' | 'bare'>()
  const [openedIn, setOpenedIn] = useState<number>()
  const open = (list: typeof shown) => {
    const start = performance.now()
    setShown(list)
    runAfterNextFrame(() => setOpenedIn(performance.now() - start))
  }
  return (
    <main className={styles.page} data-opened-in={openedIn}>
      <div className={styles.buttons}>
        <PressFade onPressed={() => open('messages')}>Messages</PressFade>
        <PressFade onPressed={() => open('virtua')}>Virtua</PressFade>
        <PressFade onPressed={() => open('bare')}>Bare list</PressFade>
        <PressFade onPressed={talk.addAtBothEnds}>Add</PressFade>
      </div>
      {shown === 'messages' && (
        <KeyedListScrollView items={talk.items} keyOf={(message) => message.id}>
          {(message) => <MessageRow message={message} />}
        </KeyedListScrollView>
      )}
      {shown === 'virtua' && <MessagesInVirtua talk={talk} />}
      {shown === 'bare' && <VList data={talk.items}>{(message) => <p key={message.id}>{message.text}</p>}</VList>}
    </main>
  )
}
