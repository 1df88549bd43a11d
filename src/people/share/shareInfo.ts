import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import type { CharacterRecord } from '../../records/character'
import { CharacterListItem } from '../../records/characterParts'
import type { WorldBookRecord } from '../../records/worldBook'
import type { ShareInfo } from '../openers'

type Shared = CharacterListItem | CharacterRecord | WorldBookRecord

const isPublic = ({ verifyState, visible }: CharacterRecord | WorldBookRecord) =>
  (!verifyState || verifyState === 'CHECKED') && visible === 'PUBLIC'

function shareInfoOf(record: Shared): ShareInfo {
  const isEntry = record instanceof CharacterListItem
  const entry = isEntry ? record : new CharacterListItem().fromCreation(record)
  const { roleId: id = '', type: kind = 'NORMAL', aiName: name = '', introduction: summary = '', image, creator } = entry
  // Entries need no check: they come from public lists.
  const shareable = isEntry || isPublic(record)
  return { id, kind, name, summary, imageUrl: image ?? '', author: creator?.nickname ?? translate('Nuvra'), shareable }
}

/** The one way to share a character or a world book, from every screen. */
export async function shareItem(record: Shared) {
  const info = shareInfoOf(record)
  if (info.shareable) return nav.openRoute('/share', info)
  const { showConfirmDialog } = await import('../../ui/overlays/confirmDialog')
  await showConfirmDialog({ content: translate('cannot_share_notice'), singleButtonLabel: translate('confirm') })
}
