// What the compiler lets the app use, though web views of before 2024 may lack it.
import 'core-js/es/array/find-last'
import 'core-js/es/array/find-last-index'
import 'core-js/es/array/to-reversed'
import 'core-js/es/array/to-sorted'
import 'core-js/es/array/to-spliced'
import 'core-js/es/array/with'
import 'core-js/es/object/has-own'
import 'core-js/es/promise/with-resolvers'

AbortSignal.timeout ??= (time) => {
  const controller = new AbortController()
  setTimeout(() => controller.abort(new DOMException('signal timed out', 'TimeoutError')), time)
  return controller.signal
}

if (!('inert' in HTMLElement.prototype)) {
  const sheet = document.head.appendChild(document.createElement('style'))
  sheet.textContent = '[inert], [inert] * { pointer-events: none !important }'
}

CanvasRenderingContext2D.prototype.roundRect ??= function (x, y, width, height, radius) {
  const corner = Number(radius)
  this.moveTo(x + corner, y)
  this.arcTo(x + width, y, x + width, y + height, corner)
  this.arcTo(x + width, y + height, x, y + height, corner)
  this.arcTo(x, y + height, x, y, corner)
  this.arcTo(x, y, x + width, y, corner)
}
OffscreenCanvasRenderingContext2D.prototype.roundRect ??= CanvasRenderingContext2D.prototype.roundRect
