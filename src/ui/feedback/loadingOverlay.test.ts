import { beforeEach, expect, test, vi } from 'vitest'
import { nav } from '../../kit/navigator'
import { ApiService } from '../../service/api/ApiService'
import { isLoadingShown, whileLoading } from './loadingOverlay'

const open = (name: string) => void nav.openPage(() => null, { name })
beforeEach(() => {
  open('home')
  open('form')
})

test('a page cannot be left while the loading overlay covers it', async () => {
  const request = Promise.withResolvers<void>()
  const work = whileLoading(request.promise)
  nav.back()
  expect(nav.top?.name).toBe('form')
  request.resolve()
  await work
  nav.back()
  expect(nav.top?.name).toBe('home')
})

test('the overlay stays until both of two requests have ended', async () => {
  const [first, second] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()]
  const works = [whileLoading(first.promise), whileLoading(second.promise)]
  first.resolve()
  await works[0]
  expect(isLoadingShown()).toBe(true)
  second.resolve()
  await works[1]
  expect(isLoadingShown()).toBe(false)
})

test('nothing runs after a wait whose session has ended', async () => {
  ApiService.token = 'mira'
  const request = Promise.withResolvers<string>()
  const next = vi.fn()
  void whileLoading(request.promise).then(next, next)
  ApiService.token = undefined
  request.resolve('too late')
  await new Promise((done) => setTimeout(done))
  expect(next).not.toHaveBeenCalled()
  expect(isLoadingShown()).toBe(false)
})

test('a question that the work asks can be answered', () => {
  void whileLoading(new Promise(() => {}))
  void nav.openDialog(() => null)
  expect(isLoadingShown()).toBe(false)
  nav.back()
  expect([isLoadingShown(), nav.top?.name]).toEqual([true, 'form'])
})

test('a wait covers its page and what lies over it, but no other page', () => {
  void nav.openDialog(() => null, { name: 'question' })
  void whileLoading(new Promise(() => {}))
  nav.closeRoute()
  expect(isLoadingShown()).toBe(true)
  open('from a link')
  expect(isLoadingShown()).toBe(false)
  nav.closeRoute()
  expect(isLoadingShown()).toBe(true)
  nav.closeRoute()
  expect(isLoadingShown()).toBe(false)
})
