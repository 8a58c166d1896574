import { type ReactNode, useEffect } from 'react'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'

interface AlertCardProps {
  title: string
  code?: number | string | undefined
  message: ReactNode
  width?: number | undefined
  /** Closes it. */
  until?: Promise<void> | undefined
  buttons: readonly AlertButton[]
}

interface AlertButton {
  label: string
  /** What the card is closed with. */
  answer?: unknown
  isRed?: boolean
}

/** A small card as on iOS. Its buttons share a row where they fit, and stand above each other where they don't. */
export function AlertCard({ title, code, message, width = 270, until, buttons }: AlertCardProps) {
  const navigator = useNavigator()
  const route = useRoute()
  useEffect(() => void until?.then(() => navigator.close(route)), [until, navigator, route])
  return (
    <div
      className="my-20 flex min-h-0 flex-col overflow-hidden rounded-12 bg-white/88 text-center backdrop-blur-[20px]"
      style={{ width }}
    >
      <div className="min-h-0 overflow-y-auto overscroll-contain px-20 py-20">
        <h2 className="text-16 font-bold">
          {title}
          {code !== undefined && <sup className="font-normal text-muted text-8"> ({code})</sup>}
        </h2>
        <div className="mt-12 whitespace-pre-line text-14 text-ink/80">{message}</div>
      </div>
      {/* Each button has a line above and at its left; the outermost are cut off. */}
      <div className="-ml-[0.5px] flex shrink-0 flex-wrap">
        {buttons.map(({ label, answer, isRed = false }) => (
          <button
            key={label}
            type="button"
            onClick={() => navigator.close(route, answer)}
            className={`min-h-45 min-w-max grow basis-[calc(50%-1px)] border-black/13 border-t-[0.5px] border-l-[0.5px] px-8 font-medium text-14 active:bg-black/5 ${isRed ? 'text-error' : 'text-wallet'}`}
          >
            {label}
          </button>
        ))}
      </div>
    </div>
  )
}
