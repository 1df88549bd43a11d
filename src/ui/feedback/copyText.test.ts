import { afterEach, expect, test, vi } from 'vitest'
import { copyToClipboard } from '../../phone/clipboard'
import { copyTextWithToast } from './copyText'
import { toasts } from './toastState'

vi.mock('../../phone/clipboard')
afterEach(() => toasts.dismiss())

test('says that a text was copied only when the phone has taken it', async () => {
  vi.mocked(copyToClipboard).mockRejectedValueOnce(new Error('Document is not focused'))
  await copyTextWithToast('text')
  expect(toasts.current?.text).toBe('unknown_error')
  vi.mocked(copyToClipboard).mockResolvedValueOnce()
  await copyTextWithToast('text')
  expect(toasts.current?.text).toBe('copy_success')
})
