import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useSignal } from '@/platform/state/use-bloc'

interface WheelProps {
  /** What is chosen with it, for screen readers. */
  label: string
  /** In order; others may come at any time. */
  values: readonly number[]
  value: number
  textOf: (value: number) => string
  /** After the last value comes the first again. */
  loops?: boolean
  onChange: (value: number) => void
}

/** A wheel of values: the one in its middle is chosen. */
export function Wheel({ label, values, value, textOf, loops = false, onChange }: WheelProps) {
  const [scroll] = useState(() => new ScrollController())
  const attach = useCallback((element: HTMLDivElement) => scroll.attach(element), [scroll])
  const rows = loops ? Array.from({ length: rounds }, () => values).flat() : values
  /** The row that stands in the middle, or that the wheel is on its way to. */
  const middle = useRef(-1)
  const isOnWay = useRef(false)

  const moveTo = (row: number, behavior: ScrollBehavior) => {
    middle.current = row
    isOnWay.current = behavior === 'smooth'
    scroll.current?.scrollTo({ top: row * rowHeight, behavior })
  }
  // The same value in the round in the middle: from there, no end is near.
  const homeOf = (wanted: number) => values.indexOf(wanted) + (loops ? (rounds >> 1) * values.length : 0)

  const first = values[0]
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows stand elsewhere
  useLayoutEffect(() => moveTo(homeOf(value), 'instant'), [first, values.length, loops])
  useLayoutEffect(() => {
    if (rows[middle.current] !== value) moveTo(homeOf(value), 'instant')
  })

  useSignal(scroll.scrolled, () => {
    const row = Math.round(scroll.offset / rowHeight)
    if (isOnWay.current) {
      isOnWay.current = row !== middle.current
      return
    }
    const turned = rows[row]
    if (row === middle.current || turned === undefined) return
    middle.current = row
    if (turned !== value) onChange(turned)
  })
  useSignal(scroll.dragged, () => {
    isOnWay.current = false
  })
  useSignal(scroll.ended, () => {
    isOnWay.current = false
    const home = homeOf(value)
    if (loops && middle.current !== home) moveTo(home, 'instant')
  })

  const step = (by: number) => {
    const row = middle.current + by
    const next = rows[row]
    if (next === undefined) return
    moveTo(row, 'smooth')
    onChange(next)
  }
  return (
    <div className="relative h-194 grow">
      <div
        ref={attach}
        role="spinbutton"
        tabIndex={0}
        aria-label={label}
        aria-valuenow={value}
        aria-valuetext={textOf(value)}
        aria-valuemin={values[0]}
        aria-valuemax={values.at(-1)}
        onKeyDown={(event) => {
          const by = { ArrowDown: 1, ArrowUp: -1 }[event.key]
          if (!by) return
          // Some browsers would scroll by a row of their own.
          event.preventDefault()
          step(by)
        }}
        className="size-full snap-y snap-mandatory overflow-y-auto overscroll-contain py-76 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      >
        {rows.map((item, row) => (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a row is a place
            key={row}
            className="flex h-42 snap-center items-center justify-center whitespace-nowrap text-22 text-black"
          >
            {textOf(item)}
          </div>
        ))}
      </div>
      <div className="pointer-events-none absolute inset-0 bg-linear-to-b from-white via-transparent to-white" />
      <div className="pointer-events-none absolute inset-x-0 top-76 h-42 border-[#7f7f7f]/50 border-y" />
    </div>
  )
}

const rowHeight = 42

/** So many times a wheel that loops holds its values: a fling ends before they do. */
const rounds = 9

/** How most wheels write their values. */
export const twoDigits = (value: number) => String(value).padStart(2, '0')
