import { Fragment, useMemo } from 'react'
import { addZero } from '@/platform/format/time-texts'
import { hexToColor } from '../kit/hex-to-color'
import { useCountdown } from './use-countdown'

interface CountDownProps {
  /** Seconds, from now on. Another number starts anew. */
  time?: number
  /** In their place: the end, in milliseconds since 1970. A clock that is put in again goes on. */
  until?: number
  /** "ranking", "coin" and "one_block" show hours too. Whole days are left out. */
  type: string
  /** Colours as servers write them, "#EE2624". */
  textColor?: string
  backgroundColor?: string
  onEnd?: () => void
  boxSize?: number
  fontSize?: number
}

/** Counts down in boxes: hours, minutes and seconds of a sale. */
export function PlainCountdown({
  time = 0,
  until,
  type,
  textColor = '',
  backgroundColor = '',
  onEnd,
  boxSize = 22,
  fontSize = 12,
}: CountDownProps) {
  // What is over already ends a second later: screens load anew at the end, and may be told the same again.
  const deadline = useMemo(() => until ?? Date.now() + Math.max(time, 1) * 1000, [time, until])
  const remaining = useCountdown(deadline, onEnd) / 1000
  const seconds = until === undefined ? Math.min(remaining, Math.max(time, 0)) : remaining
  const hours = Math.floor(seconds / 3600) % 24
  const withoutHours = [Math.floor(seconds / 60) % 60, Math.floor(seconds) % 60]
  const {
    hasHours = true,
    hasSeparators = true,
    isBlock = false,
    isLow = false,
  } = looks[type] ?? { hasHours: false }
  const values = hasHours ? [hours, ...withoutHours] : withoutHours

  const box = {
    width: boxSize,
    height: boxSize,
    fontSize,
    color: hexToColor(textColor || '#666666'),
    background: hexToColor(backgroundColor || '#f1f1f1'),
  }
  return (
    <div role="timer" className={`flex w-full items-center justify-center px-5 ${isLow ? '' : 'h-80'}`}>
      <div
        className="flex rounded-4"
        style={{ background: isBlock ? hexToColor(backgroundColor) : undefined }}
      >
        {values.map((value, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds keep their places
          <Fragment key={place}>
            {hasSeparators && place > 0 && (
              <span
                className="flex w-5 items-center justify-center text-11 font-bold"
                style={{ color: hexToColor(textColor, 'var(--color-utility-ink)') }}
              >
                :
              </span>
            )}
            <span
              className={`flex items-center justify-center rounded-2 font-medium ${isBlock ? 'mx-1' : 'mx-4'}`}
              style={box}
            >
              {addZero(value)}
            </span>
          </Fragment>
        ))}
      </div>
    </div>
  )
}

interface Look {
  hasHours?: boolean
  hasSeparators?: boolean
  /** One ground behind all boxes. */
  isBlock?: boolean
  /** No higher than its boxes. */
  isLow?: boolean
}

const looks: Partial<Record<string, Look>> = {
  ranking: { hasSeparators: false },
  coin: { isLow: true },
  one_block: { isBlock: true, isLow: true },
}
