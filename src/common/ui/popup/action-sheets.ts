import type { ReactNode } from 'react'
import { type SheetOptions, showSheet } from './show-sheet'

interface ActionSheetOptions {
  /** An easing of style sheets. */
  curve?: string
  duration?: number
  /** Leaves open popups in place and draws no ground of its own. */
  overlay?: boolean
}

/** Shows a sheet that comes up a little, above the keyboard. Other popups close first. */
export function showActionSheet<T = unknown>(
  content: ReactNode,
  { curve = 'linear', duration = 150, overlay = false }: ActionSheetOptions = {},
): Promise<T | undefined> {
  return showSheet<T>(content, {
    duration,
    overlay,
    background: overlay ? 'transparent' : 'white',
    entrance: { easing: curve, from: { transform: 'translateY(10%)' } },
  })
}

export function showActionSheetWithFadeTransition<T = unknown>(content: ReactNode): Promise<T | undefined> {
  return showSheet<T>(content, { ...plain, transition: 'fade', duration: 400 })
}

/** Shows a `BaseTopupBottomSheet`. The keyboard covers it. */
export function showTopupActionSheet<T = unknown>(content: ReactNode): Promise<T | undefined> {
  return showSheet<T>(content, { ...plain, duration: 150, radius: 15, ridesOnKeyboard: false })
}

const plain: SheetOptions = { overlay: false, entrance: { easing: 'linear' } }
