import { type ReactNode, useRef } from 'react'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { RouteOptions } from '@/platform/navigation/route'
import { type DialogOptions, showDialog } from '@/platform/navigation/show-dialog'
import { useBackHandler } from '@/platform/navigation/use-route'
import { useDragShut } from './use-drag-shut'
import { type Entrance, useEntrance } from './use-entrance'
import { useKeyboardInset } from './use-keyboard-inset'

export interface SheetOptions extends Pick<DialogOptions, 'navigator' | 'overlay'>, SheetLook {
  /** A tap beside the sheet closes it. */
  isDismissible?: boolean
  /** A CSS colour. */
  barrierColor?: string
  transition?: 'up' | 'fade'
  /** Milliseconds of the way out, and of the way in unless `entrance` has its own. */
  duration?: number
  name?: string
  /** What a screen reader calls the sheet. */
  label?: string
}

interface SheetLook {
  /** It can be pulled down and away. */
  enableDrag?: boolean
  /** The system's back closes it. */
  closesOnBack?: boolean
  /** It stands on the keyboard instead of behind it. */
  ridesOnKeyboard?: boolean
  /** A CSS background. */
  background?: string
  /** Of the upper corners. */
  radius?: number
  entrance?: Entrance
}

/**
 * Shows a sheet at the bottom and completes with what it is closed with. It is as high as its content, up to the whole
 * screen, and is then scrolled; a part of the content with `min-h-0 overflow-y-auto` is scrolled in its place.
 */
export function showSheet<T = unknown>(
  content: ReactNode,
  {
    navigator,
    overlay = true,
    isDismissible = true,
    barrierColor = 'rgb(0 0 0 / 54%)',
    transition = 'up',
    duration = 250,
    name,
    label,
    ...look
  }: SheetOptions = {},
): Promise<T | undefined> {
  const route: RouteOptions = {
    kind: 'sheet',
    dismissible: isDismissible,
    barrier: barrierColor,
    transition,
    duration,
  }
  return showDialog<T>(<Sheet {...look}>{content}</Sheet>, {
    ...route,
    overlay,
    ...(navigator && { navigator }),
    ...(name !== undefined && { name }),
    ...(label !== undefined && { label }),
  })
}

function Sheet({
  children,
  enableDrag = true,
  closesOnBack = true,
  ridesOnKeyboard = true,
  background = 'white',
  radius = 8,
  entrance = {},
}: SheetLook & { children: ReactNode }) {
  const sheet = useRef<HTMLDivElement>(null)
  useBackHandler(() => !closesOnBack)
  useDragShut(sheet, enableDrag)
  useKeyboardInset(sheet, ridesOnKeyboard)
  useEntrance(sheet, entrance)

  return (
    // Taps above and below the sheet are taps beside it.
    <div
      ref={sheet}
      className="flex min-h-0 flex-col pt-[env(safe-area-inset-top)] pb-(--keyboard)"
      style={{ pointerEvents: 'none' }}
    >
      <Scroller
        className="flex flex-col pb-[env(safe-area-inset-bottom)]"
        style={{
          height: 'auto',
          minHeight: 0,
          overscrollBehavior: 'none',
          pointerEvents: 'auto',
          background,
          borderRadius: `${radius}px ${radius}px 0 0`,
        }}
      >
        {children}
      </Scroller>
    </div>
  )
}
