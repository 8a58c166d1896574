import { createContext, use, useEffect } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { HeaderCountDownCubit } from './header-count-down-cubit'

interface HeaderCountDownProps {
  /** The seconds that the configuration names. */
  remainingTime: number
  onTimeOut?: (() => void) | undefined
  /** A CSS colour for what stands between the boxes. */
  separatorColor?: string | undefined
  /** The server's colours for the boxes, from corner to corner. */
  boxColors?: readonly string[]
  className?: string
}

/** Hours, minutes and seconds until an offer ends, in a box each. */
export function HeaderCountDown({
  remainingTime,
  onTimeOut = () => {},
  separatorColor = 'var(--color-brand)',
  boxColors = [],
  className = 'ml-8',
}: HeaderCountDownProps) {
  const configuredAt = use(ConfiguredAt)
  const countDown = useOwnBloc(() => new HeaderCountDownCubit(remainingTime))
  useEffect(
    () => countDown.initialTime(remainingTime, configuredAt),
    [countDown, remainingTime, configuredAt],
  )
  useSignal(countDown.timeout, onTimeOut)

  const left = useBloc(countDown)
  const background =
    boxColors.length > 0
      ? `linear-gradient(to bottom right, ${boxColors.map((color) => hexToColor(color)).join(', ')})`
      : 'var(--color-brand)'
  return (
    <span
      role="timer"
      className={`flex shrink-0 items-center text-12 font-bold tabular-nums ${className}`}
      style={{ color: separatorColor }}
    >
      {[Math.floor(left / 3600), Math.floor(left / 60) % 60, left % 60].map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes, seconds
        <span key={place} className="flex items-center">
          {place > 0 && <span className="px-2">:</span>}
          <span className="h-20 rounded-4 px-4 leading-20 text-white" style={{ background }}>
            {String(part).padStart(2, '0')}
          </span>
        </span>
      ))}
    </span>
  )
}

/** When the home got its configuration: offers count from there, however late their blocks are drawn. */
export const ConfiguredAt = createContext<number | undefined>(undefined)
