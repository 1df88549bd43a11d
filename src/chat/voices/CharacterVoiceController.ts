import { observable, observableRef } from 'mobx'
import { saveCharacterChanges, saveNewCharacter } from '../../characters/forms/saving'
import { nav } from '../../kit/navigator'
import type { VoicePlaybackState } from '../../phone/audio'
import { audioPlayer } from '../../phone/audio'
import type { VoiceRecord } from '../../records/character'
import { CharacterCreateRequest, CharacterUpdateRequest } from '../../records/characterRequests'
import type { SexFilter } from '../../records/enums'
import { voiceAssets } from '../../ui/assetNames'
import { isLoadingShown, whileLoading } from '../../ui/feedback/loadingOverlay'
import { PagedListController } from '../../ui/lists/PagedListController'
import { soundAndMotionAddress } from '../../ui/theme/assetAddress'
import type { VoiceChoice } from '../openers'
import { fetchVoicePage } from './api'

export const voiceFilters = ['all', 'female', 'male'] as const satisfies readonly SexFilter[]
type VoiceFilter = (typeof voiceFilters)[number]
const sexOf = { all: undefined, female: 'FEMALE', male: 'MALE' } as const

/** The choice of a character's voice, either from its form or as the last step of saving it. */
export class CharacterVoiceController extends PagedListController<VoiceRecord> {
  @observable accessor filter: VoiceFilter = 'all'
  @observableRef accessor selected: VoiceRecord | undefined
  @observableRef private accessor sounding: VoiceRecord | undefined
  @observable private accessor playback: VoicePlaybackState = 'idle'
  private readonly request: VoiceChoice['requestData']
  private stopSample = () => {}

  constructor(private readonly choice: VoiceChoice) {
    super()
    const { requestData: request } = choice
    this.request = request
    const sex = request?.aiSex ?? choice.sex
    if (sex === 'male' || sex === 'female') this.filter = sex
    this.selected = request instanceof CharacterUpdateRequest ? request.voice : choice.voice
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
    void this.startOver()
  }

  playbackOf({ id }: VoiceRecord): VoicePlaybackState {
    return this.sounding && this.sounding.id === id ? this.playback : 'idle'
  }
  /** Plays the packaged sample if there is one, and otherwise that of the back end. */
  toggleSample = (voice: VoiceRecord) => {
    const wasPlaying = this.playbackOf(voice) !== 'idle'
    audioPlayer.stop()
    if (wasPlaying) return
    const packaged = `assets/voices/${voice.voiceId}.wav`
    const isPackaged = voiceAssets.has(packaged)
    const address = isPackaged ? soundAndMotionAddress(packaged) : voice.auditionUrl
    if (!address) return
    this.sounding = voice
    this.stopSample = audioPlayer.play(address, (state) => {
      this.playback = isPackaged && state === 'loadding' ? 'playing' : state
    })
  }

  confirm = async () => {
    const { request, selected, choice } = this
    if (!selected || isLoadingShown()) return
    audioPlayer.stop()
    if (!request) return nav.closeRoute(selected)
    request.speechId = selected.id
    if (request instanceof CharacterCreateRequest) await whileLoading(saveNewCharacter(request, this, choice.complete))
    else await whileLoading(saveCharacterChanges(request.toJson(), this))
  }
}
