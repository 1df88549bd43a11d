import { observable, observableRef } from 'mobx'
import { postAppEvent } from '../../app/events'
import { translate } from '../../i18n/translate'
import { nav } from '../../kit/navigator'
import { audioPlayer } from '../../phone/audio'
import type { VoiceRecord } from '../../records/character'
import { CharacterCreateRequest, CharacterUpdateRequest } from '../../records/characterRequests'
import type { SexFilter, VoicePlaybackState } from '../../records/enums'
import { voiceAssets } from '../../ui/assetNames'
import { isLoadingShown, whileLoading } from '../../ui/feedback/loadingOverlay'
import { showToast } from '../../ui/feedback/toast'
import { PagedListController } from '../../ui/lists/PagedListController'
import { soundAndMotionAddress } from '../../ui/theme/assetAddress'
import type { VoiceChoice } from '../listOpeners'
import { openCharacterChat } from '../openers'
import { createCharacter, fetchVoicePage, updateCharacter } from './api'

export const voiceFilters = ['all', 'female', 'male'] as const satisfies readonly SexFilter[]
export type VoiceFilter = (typeof voiceFilters)[number]
const sexOf = { all: undefined, female: 'FEMALE', male: 'MALE' } as const

const forbiddenPicture = 1044

/** The last step of saving a character: how it will speak. */
export class CharacterVoiceController extends PagedListController<VoiceRecord> {
  protected override readonly isSteady = true
  @observable accessor filter: VoiceFilter = 'all'
  @observableRef accessor selected: VoiceRecord | undefined
  @observableRef private accessor sounding: VoiceRecord | undefined
  @observable private accessor playback: VoicePlaybackState = 'idle'
  private readonly request: VoiceChoice['requestData'] | undefined

  constructor(private readonly choice: VoiceChoice | undefined) {
    super()
    const request = choice?.requestData
    if (request instanceof CharacterCreateRequest || request instanceof CharacterUpdateRequest) this.request = request
    const sex = this.request?.aiSex
    if (sex === 'male' || sex === 'female') this.filter = sex
    if (request instanceof CharacterUpdateRequest) this.selected = request.voice
  }
  override onInit() {
    void this.loadOnce()
  }
  override onClose() {
    this.stopSample()
  }

  protected override fetchPage(pageNumber: number) {
    return fetchVoicePage(pageNumber, sexOf[this.filter])
  }
  selectFilter = (filter: VoiceFilter) => {
    if (filter === this.filter) return
    this.filter = filter
    this.items = []
    void this.refreshFirstPage()
  }

  playbackOf({ id }: VoiceRecord): VoicePlaybackState {
    return this.sounding && this.sounding.id === id ? this.playback : 'idle'
  }
  private stopSample() {
    if (this.playback !== 'idle') audioPlayer.stop()
  }
  /** The packaged sample when there is one, else that of the back end. */
  toggleSample = (voice: VoiceRecord) => {
    const wasPlaying = this.playbackOf(voice) !== 'idle'
    audioPlayer.stop()
    if (wasPlaying) return
    const packaged = `assets/voices/${voice.voiceId}.wav`
    const isPackaged = voiceAssets.has(packaged)
    const address = isPackaged ? soundAndMotionAddress(packaged) : voice.auditionUrl
    if (!address) return
    this.sounding = voice
    audioPlayer.play(address, (state) => {
      this.playback = isPackaged && state === 'loadding' ? 'playing' : state
    })
  }

  get canConfirm() {
    return !!this.selected && !!this.request
  }
  confirm = async () => {
    const { request, selected } = this
    if (!request || !selected || isLoadingShown()) return
    audioPlayer.stop()
    request.speechId = selected.id
    if (request instanceof CharacterCreateRequest) await this.create(request)
    else await this.update(request)
  }
  private async create(request: CharacterCreateRequest) {
    const { error, data: character } = await whileLoading(createCharacter(request))
    if (error) return showToast(error.code === forbiddenPicture ? translate('content_forbidden_create_toast') : error.message)
    showToast(translate('create_success'))
    postAppEvent('addEntity')
    if (!character || this.closed) return
    if (this.choice?.complete) return this.choice.complete(character)
    backToMain()
    await openCharacterChat(character)
  }
  private async update(request: CharacterUpdateRequest) {
    const { error, data: character } = await whileLoading(updateCharacter(request))
    if (error) return showToast(error.message)
    showToast(translate('save_success'))
    if (character) postAppEvent('characterInfoChanged', { character })
    if (!this.closed) backToMain()
  }
}
const backToMain = () => nav.closeRoutesUntil(({ name }) => name === '/main')
