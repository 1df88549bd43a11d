import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { downloadAndInstallApk } from './installUpdate'

beforeAll(() => void nav.openPage(() => null, { name: 'home' }))
afterEach(() => vi.unstubAllGlobals())

test.each([
  ['comes over an open line', 'http://cdn.example/app.apk', 0],
  ['ends early', 'https://cdn.example/app.apk', 1],
])('a package that %s is never installed', async (_case, address, requests) => {
  const send = vi.fn(async () => new Response('half', { headers: { 'Content-Length': '8' } }))
  vi.stubGlobal('fetch', send)
  const install = vi.fn()
  vi.stubGlobal('document', { createElement: install })
  await downloadAndInstallApk(address, '2.0.0')
  expect([send.mock.calls.length, install.mock.calls.length]).toEqual([requests, 0])
  // The progress dialog is replaced by one that offers another way.
  expect(nav.openRoutes.map((route) => route.name)).toEqual(['home', ''])
  nav.closeRoute()
})
