import type { ReactNode } from 'react'
import { type SheetOptions, showSheet } from '@/common/ui/popup/show-sheet'

interface OGSheetOptions extends Omit<SheetOptions, 'duration' | 'entrance' | 'transition'> {
  /** Milliseconds of the way out. */
  exitDuration?: number
}

/** Shows one of the grocery's sheets, which stand there at once, and completes with what it is closed with. */
export const showOGBottomSheet = <T = unknown>(
  content: ReactNode,
  { exitDuration = 200, ...options }: OGSheetOptions = {},
): Promise<T | undefined> =>
  showSheet<T>(content, { ...options, duration: exitDuration, entrance: { duration: 0 } })
