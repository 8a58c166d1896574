import type { ReactNode } from 'react'
import type { Navigator } from '@/platform/navigation/navigator'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useBackHandler } from '@/platform/navigation/use-route'

interface DialogOptions {
  /** A tap beside it and the system's back close it. */
  isDismissible?: boolean
  /** The nearest stack, `useNavigator()`, for views that may stand inside a page's own one. */
  navigator?: Navigator
  /** What a screen reader calls it. */
  label?: string
  /** Of the corners. */
  radius?: number
}

/** Shows a white card above what is open, and completes with what it is closed with. */
export const showOGDialog = <T = unknown>(
  content: ReactNode,
  { isDismissible = true, navigator, label = '', radius = 8 }: DialogOptions = {},
): Promise<T | undefined> =>
  showDialog<T>(
    <Card isDismissible={isDismissible} radius={radius}>
      {content}
    </Card>,
    {
      overlay: true,
      // It is as wide as the screen allows, whatever it holds.
      align: 'fill',
      dismissible: isDismissible,
      barrier: 'rgb(0 0 0 / 54%)',
      label,
      ...(navigator && { navigator }),
    },
  )

interface CardProps {
  isDismissible: boolean
  radius: number
  children: ReactNode
}

function Card({ isDismissible, radius, children }: CardProps) {
  useBackHandler(() => !isDismissible)
  return (
    <div
      className="mx-16 my-auto overflow-y-auto overscroll-contain bg-white"
      style={{ borderRadius: radius }}
    >
      {children}
    </div>
  )
}
