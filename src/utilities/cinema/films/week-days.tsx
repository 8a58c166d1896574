/*
 * Draws the days in columns of equal width, with the chosen date written out below. It keeps no
 * state: a tap reports an index, and the row changes once the caller passes that index back as
 * `selected`.
 */
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { longDateText } from '@/platform/format/date-texts'

interface WeekDaysProps {
  /** Nothing where the service sent no day. */
  days: readonly (CalendarDay | undefined)[]
  /**
   * An index into `days` with its gaps counted: a missing day keeps an empty column, so those
   * after it keep their place and index.
   */
  selected: number
  onSelect: (index: number) => void
}

/** The days with showings, and the chosen one in full. */
export const WeekDays = ({ days, selected, onSelect }: WeekDaysProps) => (
  <section className="bg-white px-12 py-14 shadow-[0_4px_4px_#0000001f]" aria-label="Ngày chiếu">
    <div className="flex">
      {days.map((day, index) => {
        const isSelected = index === selected
        // A missing day has only its index for a key. Weekdays run from 1 for Monday: 1 becomes
        // "T2", 6 becomes "T7", and Sunday, 7, becomes "CN".
        return (
          <div key={day?.toString() ?? index} className="min-w-0 flex-1">
            {day && (
              <BouncingButton
                scaleFactor={0.9}
                aria-pressed={isSelected}
                label={longDateText(day.toString())}
                onPressed={() => onSelect(index)}
                className="flex w-full flex-col items-center gap-4"
              >
                <span className={`text-12 ${isSelected ? 'text-primary' : 'text-utility-muted'}`}>
                  {day.weekday === 7 ? 'CN' : `T${day.weekday + 1}`}
                </span>
                <span
                  className={`rounded-12 px-8 font-bold text-18 ${isSelected ? 'bg-primary text-white' : 'text-utility-ink'}`}
                >
                  {day.day}
                </span>
              </BouncingButton>
            )}
          </div>
        )
      })}
    </div>
    <p className="mt-14 text-center text-14 text-utility-ink">{longDateText(days[selected]?.toString())}</p>
  </section>
)
