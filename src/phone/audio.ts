export type VoicePlaybackState = 'idle' | 'loadding' | 'playing'
type Report = (state: VoicePlaybackState) => void

/** The app's one voice: whatever starts ends what sounded before it. */
class AudioPlayer {
  private sound?: HTMLAudioElement
  private report: Report = () => {}

  /** Call it from the user's tap, for phones refuse a sound that nobody asked for. Returns its end. */
  play(address: string, report: Report): () => void {
    this.stop()
    const sound = new Audio(address)
    this.sound = sound
    this.report = report
    let hasStarted = false
    const tell = (state: VoicePlaybackState) => {
      if (this.sound === sound) report(state)
    }
    const end = () => {
      if (this.sound === sound) this.stop()
    }
    report('loadding')
    sound.onplaying = () => {
      hasStarted = true
      tell('playing')
    }
    // Before the start this only says that the sound is still loading.
    sound.onwaiting = () => hasStarted && tell('idle')
    sound.onended = end
    sound.onerror = end
    sound.play().catch(end)
    return end
  }
  stop() {
    const { sound, report } = this
    if (!sound) return
    this.sound = undefined
    sound.pause()
    sound.removeAttribute('src')
    sound.load()
    report('idle')
  }
}
export const audioPlayer = new AudioPlayer()
