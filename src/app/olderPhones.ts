// JavaScript functions that the app uses and web views from before 2024 may lack.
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

/** Older web views do not know `inert`. This makes sure that nothing inside such elements can be touched, read out or focused. */
function followInert() {
  const sheet = document.head.appendChild(document.createElement('style'))
  sheet.textContent = '[inert], [inert] * { pointer-events: none !important }'
  const hide = ({ target }: Pick<MutationRecord, 'target'>) => {
    const element = target as Element
    if (element.hasAttribute('inert')) element.setAttribute('aria-hidden', 'true')
    else element.removeAttribute('aria-hidden')
  }
  const hideNew = (node: Node) => {
    if (!(node instanceof Element)) return
    for (const element of [node, ...node.querySelectorAll('[inert]')]) if (element.hasAttribute('inert')) hide({ target: element })
  }
  new MutationObserver((changes) => {
    for (const change of changes) {
      if (change.type === 'attributes') hide(change)
      for (const node of change.addedNodes) hideNew(node)
    }
  }).observe(document, { subtree: true, childList: true, attributeFilter: ['inert'] })

  const passOver = ({ key }: KeyboardEvent) => {
    if (key !== 'Tab') return
    const covered = document.querySelectorAll<HTMLElement>('[inert] :is(a, button, input, textarea, select, [tabindex])')
    const places = [...covered].map((element) => [element, element.getAttribute('tabindex')] as const)
    for (const element of covered) element.tabIndex = -1
    setTimeout(() => {
      for (const [element, place] of places)
        if (place === null) element.removeAttribute('tabindex')
        else element.setAttribute('tabindex', place)
    })
  }
  addEventListener('keydown', passOver, true)
}
if (!('inert' in HTMLElement.prototype)) followInert()

CanvasRenderingContext2D.prototype.roundRect ??= function (x, y, width, height, radius) {
  const corner = Number(radius)
  this.moveTo(x + corner, y)
  this.arcTo(x + width, y, x + width, y + height, corner)
  this.arcTo(x + width, y + height, x, y + height, corner)
  this.arcTo(x, y + height, x, y, corner)
  this.arcTo(x, y, x + width, y, corner)
}
OffscreenCanvasRenderingContext2D.prototype.roundRect ??= CanvasRenderingContext2D.prototype.roundRect
