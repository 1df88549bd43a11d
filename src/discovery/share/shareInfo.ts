import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { CharacterRecord } from '../../records/character'
import { CharacterListItem } from '../../records/characterParts'
import type { EntityKind } from '../../records/enums'
import type { WorldBookRecord } from '../../records/worldBook'

/** What a share is made of. */
export interface ShareInfo {
  id: string
  kind: EntityKind
  name: string
  summary: string
  imageUrl: string
  author: string
  shareable: boolean
}
type Shared = CharacterListItem | CharacterRecord | WorldBookRecord

const isPublic = ({ verifyState, visible }: CharacterRecord | WorldBookRecord) =>
  (!verifyState || verifyState === 'CHECKED') && visible === 'YES'

type OwnPart = Pick<ShareInfo, 'kind' | 'shareable'> & { [K in 'id' | 'name' | 'summary']: string | undefined }
function ownPart(record: Shared): OwnPart {
  if (record instanceof CharacterListItem) {
    const { roleId, type = 'NORMAL', aiName, introduction } = record
    return { id: roleId, kind: type, name: aiName, summary: introduction, shareable: true }
  }
  if (record instanceof CharacterRecord) {
    const { id, isSandbox, aiName, backStory } = record
    return { id, kind: isSandbox ? 'SANDBOX' : 'NORMAL', name: aiName, summary: backStory, shareable: isPublic(record) }
  }
  const { id, mode, name, introduction } = record
  return { id, kind: mode === 'COC' ? 'COC' : 'DND', name, summary: introduction, shareable: isPublic(record) }
}

export function shareInfoOf(record: Shared): ShareInfo {
  const { id = '', name = '', summary = '', ...rest } = ownPart(record)
  return { id, name, summary, ...rest, imageUrl: record.image ?? '', author: record.creator?.nickname ?? translate('Nuvra') }
}

/** The one way to share a character or a world book, from every screen. */
export async function shareItem(record: Shared) {
  const info = shareInfoOf(record)
  if (info.shareable) return nav.openRoute('/share', info)
  const { showConfirmDialog } = await import('../../ui/overlays/confirmDialog')
  await showConfirmDialog({ content: translate('cannot_share_notice'), singleButtonLabel: translate('confirm') })
}
