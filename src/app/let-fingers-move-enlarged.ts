/**
 * Two fingers enlarge the page, and one then moves it about: meanwhile nothing is pulled, swiped or loaded anew. The
 * styles leave the finger to the browser by `data-enlarged`.
 */
export function letFingersMoveEnlarged(): void {
  const view = window.visualViewport
  let isEnlarged = false
  view?.addEventListener('resize', () => {
    isEnlarged = view.scale > 1.01
    document.documentElement.toggleAttribute('data-enlarged', isEnlarged)
  })
  const keep = (event: Event) => isEnlarged && event.stopPropagation()
  addEventListener('touchmove', keep, { capture: true, passive: true })
}
