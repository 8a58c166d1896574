import type { TripSort } from '../buses-api'

interface SortBarProps {
  sort: TripSort
  /** Without it taps do nothing: the trips are on their way. */
  onChange: ((sort: TripSort) => void) | undefined
}

/** By what trips are put in order; another tap on the same turns it round. */
export const SortBar = ({ sort, onChange }: SortBarProps) => (
  <fieldset className="flex h-38 shrink-0 bg-white text-14 text-utility-ink shadow-[0_1px_2px_#0000001f]">
    <legend className="sr-only">Sắp xếp</legend>
    {fields.map(({ field, label }) => {
      const isCurrent = field === sort.field
      const direction = sort.isAscending ? 'tăng dần' : 'giảm dần'
      return (
        <button
          key={field}
          type="button"
          aria-pressed={isCurrent}
          aria-label={isCurrent ? `${label}, ${direction}` : undefined}
          onClick={() => onChange?.(withField(sort, field))}
          className="flex h-38 grow basis-0 items-center justify-center gap-4 aria-pressed:font-medium aria-pressed:text-primary"
        >
          {label}
          {isCurrent && <Arrow isUp={sort.isAscending} />}
        </button>
      )
    })}
  </fieldset>
)

const fields = [
  { field: 'time', label: 'Giờ đi' },
  { field: 'rating', label: 'Đánh giá' },
  { field: 'fare', label: 'Giá vé' },
] as const

/** Another field keeps the direction. */
const withField = (sort: TripSort, field: TripSort['field']): TripSort =>
  field === sort.field ? { field, isAscending: !sort.isAscending } : { ...sort, field }

const Arrow = ({ isUp }: { isUp: boolean }) => (
  <svg
    viewBox="0 0 12 12"
    aria-hidden="true"
    className={`size-12 transition-transform duration-200 ${isUp ? '' : 'rotate-180'}`}
  >
    <path d="M6 10.5V2M2.5 5.5L6 2l3.5 3.5" fill="none" stroke="currentColor" strokeWidth="1.5" />
  </svg>
)
