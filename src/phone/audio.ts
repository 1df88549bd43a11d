export type VoicePlaybackState = 'idle' | 'loadding' | 'playing'
type Report = (state: VoicePlaybackState) => void

/** Plays one sound at a time: each new one stops the last. */
class AudioPlayer {
  private sound?: HTMLAudioElement
  private report: Report = () => {}

  /** Must be called while handling a tap: phones refuse sounds that the user did not ask for. Returns a function that stops the sound. */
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
    // Before the sound has started, this event only means that it is still loading.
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
