/*
 * Shows a bar with the codes of the chosen seats and their total price. Whenever the list of seats
 * changes, the code at its end briefly swells. The caller owns the ref, so code outside this
 * component can find that code on the page.
 */
import { type RefObject, useEffect } from 'react'
import { AnimatedSize, decelerate } from '@/common/ui/kit/animated-size'
import { formatCurrencyD } from '@/platform/format/money'
import type { CoachSeat } from '../seat-map'

interface ChosenSeatsProps {
  seats: readonly CoachSeat[]
  /** Gets the code of the seat that was chosen last. */
  lastCode: RefObject<HTMLSpanElement | null>
}

/** The chosen seats with what they cost; nothing as long as there are none. */
export function ChosenSeats({ seats, lastCode }: ChosenSeatsProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice is followed by one
  useEffect(() => {
    // Waits one second, as long as a flight in flyTo lasts, then grows to 1.3 and back, 300 ms
    // each way. Taking a seat out also gives a new list, so the code that is then last swells.
    const swelling = lastCode.current?.animate(
      [{ scale: 1, easing: decelerate }, { scale: 1.3, easing: decelerate }, { scale: 1 }],
      { duration: 600, delay: 1000 },
    )
    // A second tap within that time cancels the old animation, so two codes don't swell at once.
    return () => swelling?.cancel()
  }, [seats])
  return (
    <AnimatedSize>
      {seats.length > 0 && (
        <div className="flex items-end justify-between gap-16 px-16 pt-12 pb-10 text-12 text-muted">
          <div className="min-w-0">
            <p>{seats.length} chỗ đã chọn</p>
            <p className="font-bold text-14 text-utility-ink">
              {seats.map(({ id, code }, place) => (
                <span key={id ?? code}>
                  {place > 0 && ', '}
                  <span
                    ref={place === seats.length - 1 ? lastCode : undefined}
                    className="inline-block origin-bottom-left"
                  >
                    {code}
                  </span>
                </span>
              ))}
            </p>
          </div>
          <p className="shrink-0 font-bold text-16 text-brand">
            {formatCurrencyD(seats.reduce((total, { fare = 0 }) => total + fare, 0))}
          </p>
        </div>
      )}
    </AnimatedSize>
  )
}
