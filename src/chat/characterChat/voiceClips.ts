import { isNative } from '../../phone/platform'
import type { CharacterRecord } from '../../records/character'
import { md5 } from './md5'

const folder = 'voices'

export const hasVoice = (character: CharacterRecord | undefined) => !!character?.voice?.voiceId && !!character.voice.voiceModelId

/** Names the clip of a text that is spoken with a character's voice. */
export const voiceKeyOf = (spokenText: string, voiceModelId: string, voiceId: string, messageId: string) =>
  md5(`${spokenText}_${voiceModelId}_${voiceId}_${messageId}`)

/** For a text that has no clip yet. */
export function estimateReadingSeconds(text: string, language: string | undefined): number {
  if (language === 'CHINESE') return text.length * 0.15
  if (language === 'JAPANESE') return text.length * 0.2
  return text.split(/\s+/).length * 0.3
}

const durationOf = (address: string) =>
  new Promise<number>((answer) => {
    const clip = new Audio()
    clip.preload = 'metadata'
    clip.onloadedmetadata = () => answer(clip.duration)
    clip.onerror = () => answer(0)
    clip.src = address
  })

/** In whole seconds, at least one; none when the phone holds no such clip. */
export async function cachedClipSeconds(voiceKey: string): Promise<number | undefined> {
  if (!isNative) return
  const [{ Capacitor }, { Directory, Filesystem }] = await Promise.all([import('@capacitor/core'), import('@capacitor/filesystem')])
  const clip = { path: `${folder}/${voiceKey}.wav`, directory: Directory.Library }
  const file = await Filesystem.stat(clip).catch(() => undefined)
  if (!file) return
  return Math.max(1, Math.floor((await durationOf(Capacitor.convertFileSrc(file.uri))) || 0))
}
