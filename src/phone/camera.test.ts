import { expect, test, vi } from 'vitest'
import { askForPhoto, isPhotoRefused } from './camera'

const camera = vi.hoisted(() => ({ getPhoto: vi.fn() }))
vi.mock('./platform', () => ({ isNative: true, platform: 'android' }))
vi.mock('@capacitor/camera', () => ({ Camera: camera, CameraResultType: {}, CameraSource: {} }))

test('cancelling shows no message, a denied permission does, and a broken photo is not taken for one', async () => {
  const answers = []
  for (const message of ['User cancelled photos app', 'User denied access to camera', 'Unable to process bitmap']) {
    camera.getPhoto.mockRejectedValueOnce(new Error(message))
    answers.push(await askForPhoto('camera').catch(isPhotoRefused))
  }
  expect(answers).toEqual([undefined, true, false])
})
