/*
 * Lays the days out in a row that scrolls sideways once there are more than four, with the last
 * day stuck to the right edge. An effect brings today into view shortly after the row appears, and
 * scroll events decide whether the last day still floats over others. Taps pass straight from the
 * day to the owner.
 */
import { useEffect, useRef, useState } from 'react'
import { after } from '@/platform/time/timer'
import type { DailyCheckInGiftItem } from './daily-check-in-board-entity'
import { DailyGiftItem } from './daily-gift-item'

interface DailyGiftListProps {
  gifts: readonly DailyCheckInGiftItem[]
  onGiftPressed: (gift: DailyCheckInGiftItem) => void
}

/** The days beside each other. More than four are scrolled, below the last one: the buyer always sees what it is for. */
export function DailyGiftList({ gifts, onGiftPressed }: DailyGiftListProps) {
  const list = useRef<HTMLOListElement>(null)
  const isCompact = gifts.length > 4
  // Turns true within 2 pixels of the end, as scroll positions can be fractions: 99.5 + 300 counts
  // as the end of 400.
  const [isAtEnd, setAtEnd] = useState(false)
  const today = gifts.findIndex(({ isCurrent }) => isCurrent)

  useEffect(() => {
    // Also covers a row without a current day, where today is -1.
    if (!isCompact || today < 3) return
    // What after returns becomes the effect's cleanup, run on unmount or when today changes.
    return after(100, () => {
      const { current } = list
      // Days are equally wide, so the first one gives the step: today at index 4 and 80 pixels a
      // day scroll to 320.
      const width = current?.firstElementChild?.getBoundingClientRect().width ?? 0
      current?.scrollTo({ left: today * width, behavior: 'smooth' })
    })
  }, [isCompact, today])

  return (
    <ol
      ref={list}
      onScroll={({ currentTarget: { scrollLeft, clientWidth, scrollWidth } }) =>
        setAtEnd(scrollLeft + clientWidth > scrollWidth - 2)
      }
      className="mx-8 flex overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      {gifts.map((gift, index) => {
        const isLast = index === gifts.length - 1
        const isPinned = isLast && isCompact && !isAtEnd
        return (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: days are known by their place
            key={index}
            className={`shrink-0 ${isCompact ? 'w-[calc(25%-5px)]' : 'w-1/4'} ${isLast && isCompact ? 'sticky right-0 z-1 bg-white' : ''} ${isPinned ? 'shadow-[-4px_0_12px_rgb(0_0_0/25%)]' : ''}`}
          >
            <DailyGiftItem {...{ gift, isLast }} isFirst={index === 0} onPressed={onGiftPressed} />
          </li>
        )
      })}
    </ol>
  )
}
