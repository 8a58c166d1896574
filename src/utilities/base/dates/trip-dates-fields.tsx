import { Switch } from '@/common/ui/input/switch'
import { Icon } from '@/common/ui/media/icon'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { type TripDates, withRoundTrip } from './trip-dates'

interface TripDatesFieldsProps {
  /** Without `picking`, neither day is marked. */
  trip: Omit<TripDates, 'picking'> & Partial<Pick<TripDates, 'picking'>>
  /** Another day is to be picked, or the way back is wanted or given up. */
  onChange: (trip: TripDates) => void
  hasReturn?: boolean
}

/** The two days of a trip, as a booking's home and its calendar show them. */
export function TripDatesFields({ trip, onChange, hasReturn = true }: TripDatesFieldsProps) {
  const { isRoundTrip, picking, departure, return: wayBack } = trip
  return (
    <div className="grid auto-cols-fr grid-flow-col divide-x divide-line text-14 text-utility-ink">
      <DateField
        label="Ngày đi"
        hint="Chọn ngày đi"
        day={departure}
        isPicked={picking === 'departure'}
        onTap={() => onChange({ ...trip, picking: 'departure' })}
      />
      {hasReturn && isRoundTrip && (
        <div className="flex items-stretch">
          <BouncingButton
            label="Bỏ ngày về"
            scaleFactor={0.9}
            onPressed={() => onChange(withRoundTrip(trip, false))}
            className="flex w-40 items-center justify-center"
          >
            <Icon name="clear" className="size-20 text-faint" />
          </BouncingButton>
          <DateField
            label="Ngày về"
            hint="Chọn ngày về"
            day={wayBack}
            isPicked={picking === 'return'}
            onTap={() => onChange({ ...trip, picking: 'return' })}
            className="items-end"
          />
        </div>
      )}
      {hasReturn && !isRoundTrip && (
        <div className="flex flex-col items-end justify-center gap-4 px-16 py-12">
          <span aria-hidden="true">Ngày về</span>
          <Switch label="Ngày về" isOn={false} onToggle={() => onChange(withRoundTrip(trip, true))} />
        </div>
      )}
    </div>
  )
}

interface DateFieldProps {
  label: string
  /** Stands in the place of a day that isn't chosen yet. */
  hint: string
  day: CalendarDay | undefined
  isPicked: boolean
  onTap: () => void
  className?: string
}

const DateField = ({ label, hint, day, isPicked, onTap, className = 'items-start' }: DateFieldProps) => (
  <button
    type="button"
    aria-pressed={isPicked}
    onClick={onTap}
    className={`relative flex grow flex-col gap-4 px-16 py-12 ${className}`}
  >
    <span>{label}</span>
    <span className="font-bold">{day?.format('dd/MM/yyyy') ?? hint}</span>
    {isPicked && <span className="absolute inset-x-0 bottom-0 h-3 bg-utility-red" />}
  </button>
)
