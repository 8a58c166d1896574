/** Shakes the page on top: the address that was asked for is already open. */
export function shakeTop(): void {
  const pages = document.querySelectorAll<HTMLElement>('[data-page]:not([inert])')
  shake(pages.item(pages.length - 1))
}

export function shake(element: HTMLElement | null): void {
  element?.animate(swings, { duration: 250, easing: 'ease-in-out' })
}

// Two swings of falling width around the page's place.
const swings = [0, 10, -6.7, 6.7, -3.3, 3.3, 0].map((offset) => ({ transform: `translateX(${offset}px)` }))
