import type { ReactNode } from 'react'
import { type DialogOptions, showDialog } from '@/platform/navigation/show-dialog'

export interface CardOptions extends Pick<DialogOptions, 'overlay' | 'lasting' | 'navigator'> {
  /** A tap beside the card closes it. */
  barrierDismissible?: boolean | undefined
  /** What a screen reader calls the card. */
  label?: string | undefined
}

/** Shows a white card, as wide as the screen allows, and completes with what it is closed with. */
export function showCard<T = unknown>(
  content: ReactNode,
  { barrierDismissible = false, label, ...options }: CardOptions = {},
): Promise<T | undefined> {
  return showDialog<T>(
    // Taps beside the card go to the ground below it.
    <div className="flex size-full flex-col justify-center p-16" style={{ pointerEvents: 'none' }}>
      <div className="pointer-events-auto min-h-0 overflow-y-auto overscroll-contain rounded-8 bg-white">
        {content}
      </div>
    </div>,
    {
      ...options,
      ...(label !== undefined && { label }),
      align: 'fill',
      barrier: 'rgb(0 0 0 / 54%)',
      dismissible: barrierDismissible,
    },
  )
}
