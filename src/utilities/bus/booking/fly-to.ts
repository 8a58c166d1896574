/*
 * Animates a throwaway copy of a view, which first lifts and then shrinks towards the target,
 * while the original stays where it is. It needs an ancestor marked with data-flight; without one
 * nothing flies.
 */
import { wantsLessMotion } from '@/platform/device/less-motion'

/** Lets a copy of a view fly above the page to where something stands, and vanish there. It goes with its page. */
export function flyTo(target: HTMLElement, view: HTMLElement): void {
  const page = view.closest<HTMLElement>('[data-flight]')
  if (!page || wantsLessMotion()) return
  // Measured in the viewport; subtracting the page's own corner gives offsets within the page.
  const [from, to, frame] = [view, target, page].map((element) => element.getBoundingClientRect()) as [
    DOMRect,
    DOMRect,
    DOMRect,
  ]
  const copy = view.cloneNode(true) as HTMLElement
  copy.inert = true
  copy.ariaHidden = 'true'
  Object.assign(copy.style, {
    position: 'absolute',
    left: `${from.left - frame.left}px`,
    top: `${from.top - frame.top}px`,
    width: `${from.width}px`,
    height: `${from.height}px`,
    maxWidth: 'none',
    margin: 0,
    zIndex: 10,
    transformOrigin: '0 0',
    transition: 'none',
    pointerEvents: 'none',
  })
  page.append(copy)

  const lifted = `translateY(${-0.35 * from.height}px) scale(1.1)`
  // With the origin at the top left, this brings corner to corner whatever the scale.
  const landed = `translate(${to.left - from.left}px, ${to.top - from.top}px) scale(0.3)`
  const duration = 1000
  const up = 0.4
  const transforms = [
    { transform: 'none', easing: 'cubic-bezier(0.68, -0.55, 0.265, 1.55)' },
    { transform: lifted, offset: up, easing: 'ease' },
    { transform: landed },
  ]
  // Fades late: opaque enough until 820 ms, nearly gone by 880.
  copy.animate(
    [
      { opacity: 0.75 },
      { opacity: 0.75, offset: up + 0.7 * (1 - up) },
      { opacity: 0.1, offset: up + 0.8 * (1 - up) },
      { opacity: 0.1 },
    ],
    { duration },
  )
  const flight = copy.animate(transforms, { duration })
  const remove = () => copy.remove()
  // A cancelled animation rejects, and the copy has to go then too.
  flight.finished.then(remove, remove)
}
