// What WebKit and its driver lack for the tests.
import { triggerCommandWithTrace } from '@vitest/browser/locators'
import { page } from 'vitest/browser'

// The provider names elements by their place; what is redrawn or sorted meanwhile would be another one.
const locator = Object.getPrototypeOf(page.getByText(''))
let count = 0
for (const name of ['click', 'dblClick', 'fill']) {
  locator[name] = async function (...options) {
    const errorSource = new Error()
    for (const end = Date.now() + 10_000; ; ) {
      const element = await this.findElement()
      const mark = `${++count}`
      element.setAttribute('data-pressed', mark)
      try {
        const selector = `[data-pressed="${mark}"]`
        return await triggerCommandWithTrace({
          name: `__vitest_${name}`,
          arguments: [selector, ...options],
          errorSource,
        })
      } catch (error) {
        if (!String(error).includes('Can’t reach') || Date.now() > end) throw error
      } finally {
        element.removeAttribute('data-pressed')
      }
    }
  }
}

// WebKitGTK lets nobody make touches, as the iPhone does.
class MadeTouch {
  constructor(init) {
    Object.assign(
      this,
      { pageX: init.clientX, pageY: init.clientY, screenX: init.clientX, screenY: init.clientY },
      init,
    )
  }
}
class MadeTouchEvent extends UIEvent {
  constructor(type, { touches = [], changedTouches = [], targetTouches = touches, ...init }) {
    super(type, init)
    Object.assign(this, { touches, changedTouches, targetTouches })
  }
}
Object.assign(window, { Touch: MadeTouch, TouchEvent: MadeTouchEvent })

class MadeMotionEvent extends Event {
  constructor(type, init) {
    super(type)
    Object.assign(this, init)
  }
}
Object.assign(window, { DeviceMotionEvent: MadeMotionEvent })

// WebKit sends forms with files, but doesn't let the tests' own service read them.
function keepForm(request, form) {
  if (!(form instanceof FormData)) return request
  const clone = request.clone.bind(request)
  return Object.assign(request, { formData: async () => form, clone: () => keepForm(clone(), form) })
}
const PlainRequest = Request
window.Request = class extends PlainRequest {
  constructor(input, init) {
    super(input, init)
    keepForm(this, init?.body)
  }
}

// Made touches scroll nothing by themselves: the nearest view with room follows the finger, without a fling or snapping.
const last = new Map()
let target = null
let way
let isHeld = false
Object.assign(window, {
  makeTouch({ type, touchPoints }) {
    const before = [...last.values()]
    if (type === 'touchStart' && last.size === 0) {
      const [{ x, y } = { x: 0, y: 0 }] = touchPoints
      target = document.elementFromPoint(x, y)
      way = undefined
      isHeld = false
    }
    if (!target) return
    const touches = touchPoints.map(
      ({ x, y, id }) => new MadeTouch({ identifier: id, target, clientX: x, clientY: y }),
    )
    const pointer = { touchStart: 'pointerdown', touchMove: 'pointermove', touchEnd: 'pointerup' }[type] ?? ''
    for (const { clientX, clientY, identifier } of type === 'touchEnd' ? before : touches)
      target.dispatchEvent(
        new PointerEvent(pointer, {
          ...{
            clientX,
            clientY,
            pointerId: identifier + 10,
            pointerType: 'touch',
            isPrimary: identifier === 0,
          },
          ...{ bubbles: true, cancelable: true, buttons: type === 'touchEnd' ? 0 : 1 },
        }),
      )
    const changedTouches = type === 'touchEnd' ? before : touches
    const event = new MadeTouchEvent(type.toLowerCase(), {
      touches,
      changedTouches,
      bubbles: true,
      cancelable: true,
    })
    target.dispatchEvent(event)
    if (type === 'touchMove' && touches.length === 1) {
      const dx = before[0].clientX - touches[0].clientX
      const dy = before[0].clientY - touches[0].clientY
      if (event.defaultPrevented && !way) isHeld = true
      if (!isHeld && !event.defaultPrevented) {
        way ??= { isSideways: Math.abs(dx) > Math.abs(dy), view: undefined }
        const { isSideways } = way
        for (let at = target; at && !way.view; at = at.parentElement) {
          const { overflowX, overflowY } = getComputedStyle(at)
          const room = isSideways ? at.scrollWidth - at.clientWidth : at.scrollHeight - at.clientHeight
          if (/auto|scroll/.test(isSideways ? overflowX : overflowY) && room > 0) way.view = at
        }
        way.view?.scrollBy(isSideways ? { left: dx, behavior: 'instant' } : { top: dy, behavior: 'instant' })
      }
    }
    last.clear()
    if (type !== 'touchEnd') touches.forEach((touch, index) => void last.set(index, touch))
  },
})
// A made pointer can't be captured; its events go to where it began anyway.
Element.prototype.setPointerCapture = () => {}
Element.prototype.releasePointerCapture = () => {}
