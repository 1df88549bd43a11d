import type { Controller } from '../kit/controller'
import { readsBehind } from './api/result'

const planned = new WeakMap<() => unknown, () => void>()
/**
 * Call it when something has just happened, here or on another device: a read may not know of it yet, so `read` runs a moment
 * later. Several calls cause one read, after the last of them.
 */
export function readOnceMore(controller: Controller, read: () => unknown) {
  planned.get(read)?.()
  planned.set(read, controller.after(readsBehind, read))
}
