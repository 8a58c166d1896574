import { Fragment } from 'react'
import { addZero, clockParts } from '@/platform/format/time-texts'
import { CircleProgress } from './circle-progress'

interface GroupClockProps {
  /** In milliseconds. */
  left: number
  /** How many seconds the group had in all. */
  total: number
  /** The large one, with each number in a dark box. */
  isLarge?: boolean
}

/** How long a group can still be joined. Days only stand there when there are any. */
export function GroupClock({ left, total, isLarge = false }: GroupClockProps) {
  const seconds = Math.floor(left / 1000)
  const days = Math.floor(seconds / 86_400)
  const parts = [...(days > 0 ? [addZero(days)] : []), ...clockParts(seconds % 86_400)]
  return (
    <span role="timer" className="flex shrink-0 items-center text-12 text-muted tabular-nums">
      <CircleProgress value={total > 0 ? (seconds / total) * 100 : 0} size={isLarge ? 24 : 16} />
      <span className={isLarge ? 'mr-8 ml-4 text-14' : 'mr-2 ml-4'}>Còn lại</span>
      {parts.map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each place has its own meaning
        <Fragment key={place}>
          {place > 0 && (
            <span className={`text-center font-bold ${isLarge ? 'w-12 text-14 text-body' : ''}`}>
              {days > 0 && place === 1 ? '|' : ':'}
            </span>
          )}
          <span
            className={
              isLarge ? 'flex size-20 items-center justify-center rounded-4 bg-body font-bold text-white' : ''
            }
          >
            {part}
          </span>
        </Fragment>
      ))}
    </span>
  )
}
