import { afterEach, expect, test, vi } from 'vitest'
import { PaintStyle } from '../../records/imageJobs'
import { UserRecord } from '../../records/user'
import { fakeBackEnd } from '../../service/fakeBackEnd'
import { signInAs } from '../../session/signInAs'
import * as toast from '../../ui/feedback/toast'
import * as dialogs from '../../ui/overlays/confirmDialog'
import { normalizeCommaList } from '../styles/paintStyles'
import { DrawingInputController } from './DrawingInputController'

const ideas: ((idea: string) => void)[] = []
fakeBackEnd({ 'GET /world/describe': () => new Promise((answer) => ideas.push(answer)) })
afterEach(() => vi.restoreAllMocks())
const withSheets = (limitedCount: number) => {
  signInAs(UserRecord.fromJson({ id: 'u1', preferredGender: 'MALE', photoPaper: { limitedCount } }))
}
const place = '$' + '{keyword}'
const ink = PaintStyle.of({ id: '3', photoPaperCost: 2, prompt: `ink, ${place} , wash`, negativePrompt: 'blur' })
const civitai = PaintStyle.of({ id: '4', photoPaperCost: 1, platform: 'CIVITAI' })

function open(...args: ConstructorParameters<typeof DrawingInputController>) {
  const drawing = new DrawingInputController(...args)
  drawing.onInit()
  return drawing
}

test.each([
  ['', ''],
  [` ink, wash ,,${place}, fog `, 'ink,wash,fog'],
  ['a, ,b', 'a,,b'],
])('the prompt of a style "%s" is shown as "%s"', (given, shown) => {
  expect(normalizeCommaList(given)).toBe(shown)
})

test('can be created once there is a style and a description that fits', () => {
  const drawing = open('cover')
  drawing.description = 'A pier'
  const enabled = [drawing.canCreate]
  drawing.selectStyle(ink)
  for (const text of ['A pier', ' ', 'x'.repeat(800), 'x'.repeat(801), '👩‍🚀'.repeat(800)]) {
    drawing.description = text
    enabled.push(drawing.canCreate)
  }
  expect(enabled).toEqual([false, true, false, true, false, true])
})

test('gives back what its mode asks for, and takes it up again', () => {
  withSheets(9)
  const drawing = open('character', { imageDescription: 'A pilot', seedImage: 'https://p/seed' })
  drawing.selectStyle(ink)
  const seed = { seedImage: 'https://p/seed', referenceLevel: 'MEDIUM' }
  expect(drawing.create()).toEqual({ paintStyleId: '3', advancedMode: false, imageDescription: 'A pilot', ...seed })
  drawing.toggleMode()
  drawing.userNegativePrompt = 'hat '
  const prompts = { builtInPrompt: 'ink,wash,', userPrompt: 'A pilot', builtInNegativePrompt: 'blur,', userNegativePrompt: 'hat' }
  const result = drawing.create()
  expect(result).toEqual({ paintStyleId: '3', advancedMode: true, ...prompts, ...seed })
  drawing.close()
  const again = open('character', result)
  expect([again.basicMode, again.builtInPrompt, again.userPrompt, again.userNegativePrompt]).toEqual([false, 'ink,wash', 'A pilot', 'hat'])
  drawing.selectStyle(civitai)
  expect(drawing.create()).not.toHaveProperty('seedImage')
})

test('tells a user who has too few sheets, and keeps the description', () => {
  withSheets(1)
  const told = vi.spyOn(toast, 'showToast').mockImplementation(() => {})
  const drawing = open('album')
  drawing.selectStyle(ink)
  drawing.description = 'A lantern'
  expect([drawing.create(), told.mock.calls.length, drawing.description]).toEqual([undefined, 1, 'A lantern'])
  withSheets(2)
  expect(drawing.create()).toMatchObject({ imageDescription: 'A lantern', gender: 'male' })
})

test('an idea of the back end replaces what was typed only when the user agrees, and never what is typed meanwhile', async () => {
  const question = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue('cancel')
  const drawing = open('cover', { worldBookId: 'w1' })
  const answer = async (idea: string) => {
    await vi.waitFor(() => expect(ideas).toHaveLength(1))
    ideas.pop()?.(idea)
  }
  const first = drawing.describe()
  drawing.description = 'Typed'
  await Promise.all([first, answer('An idea')])
  expect([drawing.description, drawing.rewriter.busy, question.mock.calls.length]).toEqual(['Typed', undefined, 0])
  await drawing.describe()
  expect([drawing.description, ideas.length]).toEqual(['Typed', 0])
  question.mockResolvedValue('confirm')
  await Promise.all([drawing.describe(), answer('An idea')])
  await Promise.all([drawing.describe(), answer('Another idea')])
  expect([drawing.description, question.mock.calls.length]).toEqual(['Another idea', 2])
})
