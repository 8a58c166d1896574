import { useState } from 'react'
import { pickDate } from '@/common/ui/dates/pick-date'
import { Wheel } from '@/common/ui/dates/wheel'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useClose } from '@/platform/navigation/use-route'
import { cardYears, dayRanges } from './date-ranges'
import { FixedField } from './field'

interface CardDateFieldProps {
  title: string
  /** "MM/YY", empty until it is chosen. */
  value: string
  onChange: (value: string) => void
  /** Expiry dates lie ahead, issue dates on either side of today. */
  kind: 'expiry' | 'issue'
  placeholder?: string
  error?: string | undefined
}

/** The month on a card, chosen on two wheels. */
export function CardDateField({ kind, placeholder = 'MM/YY', ...field }: CardDateFieldProps) {
  const { value, onChange } = field
  const choose = () =>
    void showSheet(<MonthSheet years={cardYears(kind)} value={value} onChange={onChange} />, {
      label: field.title,
      radius: 12,
      barrierColor: 'rgb(0 0 0 / 20%)',
    })
  return <FixedField {...field} placeholder={placeholder} onTap={choose} />
}

interface MonthSheetProps {
  years: readonly number[]
  value: string
  /** Hears of every month and year that comes to the middle. */
  onChange: (value: string) => void
}

function MonthSheet({ years, value, onChange }: MonthSheetProps) {
  const close = useClose()
  const [given = 0, givenYear = Number.NaN] = value.split('/').map(Number)
  const [month, setMonth] = useState(months.includes(given) ? given : 1)
  const [year, setYear] = useState(years.includes(givenYear) ? givenYear : (years[0] ?? 0))
  const turn = (nextMonth: number, nextYear: number) => {
    setMonth(nextMonth)
    setYear(nextYear)
    onChange(`${twoDigits(nextMonth)}/${twoDigits(nextYear)}`)
  }
  return (
    <>
      <div className="mx-auto flex w-192 py-16">
        <Wheel
          label="Tháng"
          values={months}
          value={month}
          textOf={twoDigits}
          onChange={(next) => turn(next, year)}
        />
        <Wheel
          label="Năm"
          values={years}
          value={year}
          textOf={twoDigits}
          onChange={(next) => turn(month, next)}
        />
      </div>
      <button
        type="button"
        onClick={() => {
          // The first month may be the right one, and was never turned to.
          turn(month, year)
          close()
        }}
        className="h-48 w-full border-line border-t text-14 text-wallet"
      >
        Đồng ý
      </button>
    </>
  )
}

const months = Array.from({ length: 12 }, (_, index) => index + 1)
const twoDigits = (value: number) => String(value).padStart(2, '0')

interface DayFieldProps {
  title: string
  day: CalendarDay | undefined
  onChange: (day: CalendarDay) => void
  /** Which days can be chosen: a birthday, the issue date of an identity paper, any until today. */
  kind: keyof typeof dayRanges
  placeholder?: string
  error?: string | undefined
}

/** A day, chosen on wheels. */
export function DayField({ day, onChange, kind, placeholder = 'DD/MM/YYYY', ...field }: DayFieldProps) {
  const choose = async () => {
    const { first, last, initial } = dayRanges[kind](CalendarDay.today())
    const chosen = await pickDate(day ?? initial, {
      first,
      last,
      confirm: 'Xong',
      color: 'var(--color-wallet)',
    })
    if (chosen) onChange(chosen)
  }
  return (
    <FixedField
      {...field}
      value={day?.format('dd/MM/yyyy')}
      placeholder={placeholder}
      onTap={() => void choose()}
    />
  )
}
