import type { ReactNode } from 'react'

/** Keeps its content in one row and makes it smaller where it is wider than its place. */
export const ScaledToFit = ({ children }: { children: ReactNode }) => (
  <span className="flex min-w-0 grow justify-center">
    <span ref={fit} className="shrink-0 whitespace-nowrap">
      {children}
    </span>
  </span>
)

function fit(content: HTMLElement | null) {
  const place = content?.parentElement
  if (!content || !place) return
  const observer = new ResizeObserver(() => {
    content.style.scale = String(Math.min(place.clientWidth / content.offsetWidth, 1))
  })
  observer.observe(place)
  observer.observe(content)
  return () => observer.disconnect()
}
