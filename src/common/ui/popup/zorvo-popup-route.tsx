import { type ReactNode, useRef } from 'react'
import { type Navigator, rootNavigator } from '@/platform/navigation/navigator'
import { useEntrance } from './use-entrance'

/** Slides a whole page up. Where it draws nothing, the page below stays visible. */
export function pushZorvoPopupRoute<T = unknown>(
  page: ReactNode,
  navigator: Navigator = rootNavigator,
): Promise<T | undefined> {
  return navigator.push<T>(<Sliding>{page}</Sliding>, { seeThrough: true, transition: 'up', duration: 500 })
}

function Sliding({ children }: { children: ReactNode }) {
  const page = useRef<HTMLDivElement>(null)
  useEntrance(page, { easing: 'cubic-bezier(0.35, 0.91, 0.33, 0.97)' })
  return (
    <div ref={page} className="size-full">
      {children}
    </div>
  )
}
