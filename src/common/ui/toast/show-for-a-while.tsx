import type { ReactNode } from 'react'
import { showOverlay } from '@/platform/navigation/overlays'
import { after } from '@/platform/time/timer'

interface Options {
  /** In milliseconds. */
  duration?: number | undefined
  /** How far it stands above the bottom of the screen. By itself it leaves a button there free, which may be needed next. */
  bottom?: number | undefined
}

/** Shows a notice above all pages, in place of the one before. Answers how to take it away sooner. */
export function showForAWhile(notice: ReactNode, { duration = 3000, bottom = 80 }: Options = {}): () => void {
  hideLast()
  const remove = showOverlay(
    <div
      className="absolute inset-x-16 rounded-8 shadow-[0_2px_12px_rgb(0_0_0/20%)]"
      style={{ bottom: `calc(${bottom}px + env(safe-area-inset-bottom))` }}
    >
      {notice}
    </div>,
  )
  const stop = after(duration, () => hide())
  const hide = () => {
    stop()
    remove()
  }
  hideLast = hide
  return hide
}

let hideLast = () => {}
