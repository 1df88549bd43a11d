import { translate } from '../../i18n/translate'
import { fetchFollowStatus, setUserFollowed } from '../../people/follows'
import type { CharacterRecord } from '../../records/character'
import { UserRecord } from '../../records/user'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { showPillConfirmDialog } from '../../ui/overlays/confirmDialog'

const follow = (id: string) => whileLoading(setUserFollowed(UserRecord.of({ id }), true))

async function askToFollow(creatorId: string) {
  const answer = await showPillConfirmDialog({
    title: translate('make_dream_access_scope_followers_notice_title'),
    content: translate('make_dream_access_scope_followers_notice_content'),
    confirmLabel: translate('make_dream_access_scope_followers_notice_button_title'),
  })
  return answer === 'confirm' && follow(creatorId)
}

/** The text depends on who already follows whom. */
async function askForFriendship(creatorId: string | undefined) {
  const notice = {
    title: translate('make_dream_access_scope_mutual_followers_notice_title'),
    content: translate('make_dream_access_scope_mutual_followers_notice_content'),
  }
  if (!creatorId) {
    await showPillConfirmDialog(notice)
    return false
  }
  const { error, data } = await whileLoading(fetchFollowStatus(creatorId))
  if (error || (data.isIFollowHim && !data.isHeFollowMe)) {
    const singleButtonLabel = translate('make_dream_access_scope_mutual_followers_notice_not_followed_back_button_title')
    await showPillConfirmDialog({ ...notice, singleButtonLabel })
    return false
  }
  const followsBack = !data.isIFollowHim && data.isHeFollowMe
  const confirmLabel = followsBack
    ? translate('make_dream_access_scope_mutual_followers_notice_not_following_back_button_title')
    : translate('make_dream_access_scope_mutual_followers_notice_no_mutual_follow_button_title')
  const answer = await showPillConfirmDialog({ ...notice, confirmLabel })
  return answer === 'confirm' && (await follow(creatorId)) && !!followsBack
}

/**
 * Called when the back end does not allow the user to dream of this character. Returns true if it does now, because the user
 * has followed its author.
 */
export async function offerToFollowAuthor({ accessScope, creator }: CharacterRecord): Promise<boolean> {
  if (accessScope === 'MUTUAL_FOLLOWERS') return askForFriendship(creator?.id)
  if (accessScope === 'FOLLOWERS' && creator?.id) return askToFollow(creator.id)
  const isPrivate = accessScope === 'SELF_ONLY'
  showToast(translate(isPrivate ? 'make_dream_access_scope_self_only_notice' : 'make_dream_access_scope_block_notice'))
  return false
}
