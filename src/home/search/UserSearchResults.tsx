import { observer } from 'mobx-react-lite'
import { SearchResults } from '../../creations/search/SearchResults'
import { spellingsOf } from '../../creations/search/spellings'
import { openOtherProfile } from '../../people/follows'
import type { UserRecord } from '../../records/user'
import { PressFade } from '../../ui/controls/PressFade'
import { ItemList } from '../../ui/lists/grids'
import { Avatar } from '../../ui/pictures/Avatar'
import { HighlightedText } from '../../ui/text/HighlightedText'
import type { UserSearchController } from './UserSearchController'
import styles from './UserSearchResults.module.css'

const UserRow = observer(function UserRow({ user, keyword }: { user: UserRecord; keyword: string }) {
  const { avatar, nickname = '' } = user
  return (
    <PressFade className={styles.row} onPressed={() => openOtherProfile(user)}>
      <Avatar url={avatar} size={52} />
      <span className={styles.nickname}>
        <HighlightedText text={nickname} keywords={spellingsOf(keyword, nickname)} />
      </span>
    </PressFade>
  )
})

export const UserSearchResults = observer(function UserSearchResults({ list }: { list: UserSearchController }) {
  return (
    <SearchResults list={list}>
      <ItemList items={list.items} gap={24} keyOf={(user, index) => user.id ?? index}>
        {(user) => <UserRow user={user} keyword={list.keyword} />}
      </ItemList>
    </SearchResults>
  )
})
