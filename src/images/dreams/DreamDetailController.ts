import { openCharacterChat } from '../../chat/openers'
import { fetchCharacter } from '../../creations/api'
import { translate } from '../../i18n/translate'
import { Controller } from '../../kit/controller'
import { nav } from '../../kit/navigator'
import { openOtherProfile } from '../../people/follows'
import { CharacterRecord } from '../../records/character'
import type { ApiResult } from '../../service/api/result'
import { postAppEvent } from '../../service/events'
import { rereadAll, setShown } from '../../service/heldRecords'
import { whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { saveImageToGallery } from '../../ui/pictures/saveToGallery'
import type { DreamDetailArgs } from '../openers'
import { cancelDreamChatBackground, setDreamChatBackground } from './api'
import { showDreamMenu } from './dreamActions'

/** Returns to the open chat with this character, or opens one. */
async function returnToCharacterChat(character: CharacterRecord) {
  const open = nav.openRoutes.find(({ name, args }) => name === '/character-chat' && character.equals(args))
  if (open) return nav.closeRoutesUntil((route) => route === open)
  const { data } = await whileLoading(fetchCharacter(character.id))
  void openCharacterChat(data ?? character)
}

/** One published picture. Its record is shared with the list that it was opened from. */
export class DreamDetailController extends Controller {
  constructor(readonly args: DreamDetailArgs) {
    super()
  }
  get dream() {
    return this.args.dream
  }
  get isChatBackground() {
    return !!this.dream.chatBackground
  }

  download = () => saveImageToGallery(this.dream.image ?? '')
  openCreator = () => {
    const { creator, userId } = this.dream
    const person = creator?.id ? creator : userId
    if (person) void openOtherProfile(person)
  }
  showMenu = async () => {
    if (await showDreamMenu(this.dream)) nav.closePageOf(this)
  }

  toggleChatBackground = async () => {
    if (!this.dream.id) return
    if (this.isChatBackground) await this.changeBackground(cancelDreamChatBackground(this.dream), undefined)
    else await this.changeBackground(setDreamChatBackground(this.dream), this.dream.image)
  }
  /** Without a picture, the chat gets back the background that the character's author has chosen. */
  private async changeBackground(request: Promise<ApiResult<unknown>>, picture: string | undefined) {
    const { error } = await whileLoading(request)
    if (error) return showToast(error.message)
    setShown(this.dream, { chatBackground: !!picture })
    const own = picture ? undefined : (await whileLoading(fetchCharacter(this.dream.roleId))).data?.backgroundImage
    // A read that is behind still tells of the picture that was just removed.
    const isBehind = !!own && own === this.dream.image
    const backgroundImage = picture ?? (isBehind ? undefined : own)
    const character = CharacterRecord.of({ id: this.dream.roleId, backgroundImage })
    postAppEvent('chatBGChanged', { character })
    if (isBehind) rereadAll()
    if (!picture) showToast(translate('cancel_success'))
    await returnToCharacterChat(character)
  }
}
