import { observable, observableShallow } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { PressFade } from '../controls/PressFade'
import { KeyedListController } from './KeyedListController'
import { KeyedListScrollView } from './KeyedListScrollView'
import styles from './ListSamples.module.css'

const words = 'the lantern swings above a quiet harbour where nobody has heard the old bell ring since the ships went out'.split(' ')
const sentence = (seed: number) =>
  Array.from({ length: 2 + ((seed * 7) % 43) }, (_, index) => words[(seed + index * 7) % words.length]).join(' ')

class Message {
  @observable accessor text: string
  constructor(readonly id: number) {
    this.text = sentence(Math.abs(id))
  }
}
const messages = (from: number, count: number) => Array.from({ length: count }, (_, index) => new Message(from + index))

export class Conversation {
  @observableShallow accessor items: Message[]
  readonly list = new KeyedListController()

  constructor(count: number) {
    this.items = messages(0, count)
  }
  private get next() {
    return (this.items.at(-1)?.id ?? 0) + 1
  }
  addOlder = () => {
    this.items.unshift(...messages((this.items[0]?.id ?? 0) - 10, 10))
  }
  addAtBothEnds = () => {
    this.items = [...messages((this.items[0]?.id ?? 0) - 10, 10), ...this.items, ...messages(this.next, 5)]
  }
  growAbove = () => {
    const message = this.items[this.list.visibleRange.first - 1]
    if (message) message.text += ` ${sentence(40)}`
  }
  reply = () => {
    const message = new Message(this.next)
    const letters = [...sentence(41), ...sentence(40)]
    message.text = ''
    this.items.push(message)
    const timer = setInterval(() => {
      message.text += letters.shift() ?? ''
      if (!letters.length) clearInterval(timer)
    }, 33)
  }
  toMiddle = () => this.list.jumpToIndex(Math.floor(this.items.length / 2))
  toFortieth = () => this.list.jumpToIndex(40)
  toLast = () => this.list.jumpToIndex(this.items.length - 1, { fromBottom: true })
  keepThree = () => {
    this.items = this.items.slice(-3)
  }
}

export const MessageRow = observer(function MessageRow({ message }: { message: Message }) {
  return (
    <div className={`${styles.message} ${message.id % 3 ? '' : styles.mine}`} data-message={message.id}>
      <p className={styles.bubble}>{message.text || '…'}</p>
    </div>
  )
})

/** A conversation that grows at every place. */
export const MessageSample = observer(function MessageSample({ count = 200 }: { count?: number }) {
  const [talk] = useState(() => new Conversation(count))
  const actions = {
    Older: talk.addOlder,
    'Both ends': talk.addAtBothEnds,
    'Grow above': talk.growAbove,
    Reply: talk.reply,
    'To the middle': talk.toMiddle,
    'To the fortieth': talk.toFortieth,
    'To the last': talk.toLast,
    'Keep three': talk.keepThree,
  }
  return (
    <section aria-label="Messages">
      <div className={styles.buttons}>
        {Object.entries(actions).map(([label, run]) => (
          <PressFade key={label} className={styles.button} onPressed={run}>
            {label}
          </PressFade>
        ))}
      </div>
      <div className={styles.frame}>
        <KeyedListScrollView items={talk.items} keyOf={(message) => message.id} alignment="end" controller={talk.list}>
          {(message) => <MessageRow message={message} />}
        </KeyedListScrollView>
      </div>
    </section>
  )
})
