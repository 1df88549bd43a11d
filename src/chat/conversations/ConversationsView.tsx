import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { translate } from '../../i18n/translate'
import { ItemList } from '../../ui/lists/grids'
import { PagedListView } from '../../ui/lists/PagedListView'
import type { ConversationsController, Listed } from './ConversationsController'
import styles from './ConversationsView.module.css'

interface ConversationsViewProps<C> {
  list: ConversationsController<C & Listed>
  /** Draws one conversation. */
  children: (conversation: C) => ReactNode
}

/** A list of conversations, the pinned ones set apart by a line under them. */
export const ConversationsView = observer(function ConversationsView<C extends Listed>({ list, children }: ConversationsViewProps<C>) {
  const { items, lastPinned } = list
  return (
    <PagedListView list={list} onRefresh={list.refreshFirstPage} backgroundColor="transparent">
      <ItemList items={items} className={styles.list} keyOf={(conversation, index) => conversation.id ?? index}>
        {(conversation, index) => (
          <>
            {children(conversation)}
            {index === lastPinned && <p className={styles.pinned}>{translate('conversation_operation_pin_message')}</p>}
          </>
        )}
      </ItemList>
    </PagedListView>
  )
}) as <C extends Listed>(props: ConversationsViewProps<C>) => ReactNode
