/*
 * Draws the bar over the flight list with its sorting, filters and switch for taxes and fees. It
 * keeps no state of its own: values are read from the list bloc, and choices go back through its
 * sort, filter and showFees methods. Sorting and filters are picked in overlays that may stay open
 * while the list changes beneath them.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { FlexibleBottomDialog } from '../../base/pickers/flexible-bottom-dialog'
import { openPage } from '../../base/utility-pages'
import { airlinesOf, classesOf } from './flight-filters'
import type { FlightList, SortKey } from './flight-list'

/** How the flights are put in order and narrowed, and whether prices have taxes and fees in them. */
export function SortBar({ list }: { list: FlightList }) {
  const { status, order, flights, filters, sort, hasFees } = useBloc(list)
  // No sorting matches until the buyer has picked one. The bar then borrows the label and arrow of
  // the first, while the dialog marks none as selected.
  const chosen = sortings.find(({ key }) => key === sort)
  const { label, isUp } = chosen ?? sortings[0]

  const pickSorting = useOneAtATime(() =>
    showTopupActionSheet(
      <FlexibleBottomDialog
        title="Sắp xếp theo"
        items={sortings}
        // Until the buyer chooses, the flights stand as the service sent them.
        selectedItem={chosen ?? { title: '' }}
        onSelected={(place) => list.sort(sortings[place]?.key ?? 'cheapest')}
      />,
    ),
  )
  // The choices of airlines and classes are built from the flights at the time of the tap. If the
  // list holds another array when the page answers, the answer is dropped, since it may name
  // airlines that the new flights don't have. A page closed without an answer changes nothing.
  const pickFilters = useOneAtATime(async () => {
    const narrowed = await openPage('flightFilters', {
      filters,
      airlines: airlinesOf(flights),
      classes: classesOf(flights, order.config?.constants?.serviceClasses ?? []),
    })
    // Other flights may have come meanwhile.
    if (narrowed && list.state.flights === flights) list.filter(narrowed)
  })

  // The placeholder has the same height as the bar, so the flights below don't jump when it is
  // replaced. It comes after the hooks, which React needs to run in the same order on every
  // render.
  if (status === 'starting') {
    return (
      <div className="flex h-48 items-center justify-between px-12">
        {[0, 1, 2].map((place) => (
          <ShimmerContainer key={place} className="h-17 w-73 rounded-9" />
        ))}
      </div>
    )
  }
  // When a bought ticket is being changed, the tick stays on and a tap does nothing. The button is
  // marked with aria-disabled, not disabled, so it can still be focused and read out.
  const isFeeFixed = order.change !== undefined
  const hasTick = hasFees || isFeeFixed
  return (
    <div className="flex h-48 items-center divide-x divide-line text-14 text-utility-ink">
      <button type="button" onClick={pickSorting} className="flex h-32 grow items-center gap-4 px-12">
        <SortSign isUp={isUp} />
        Sắp xếp: {label}
      </button>
      <button
        type="button"
        disabled={flights.length === 0}
        onClick={pickFilters}
        className="flex h-32 items-center gap-4 px-12 disabled:text-faint"
      >
        <FilterSign />
        Lọc
      </button>
      <button
        type="button"
        aria-pressed={hasTick}
        aria-disabled={isFeeFixed}
        onClick={() => isFeeFixed || list.showFees(!hasFees)}
        className="flex h-32 items-center gap-4 px-12"
      >
        Thuế phí
        <span
          className={`flex size-20 items-center justify-center rounded-full border ${hasTick ? 'border-utility-red bg-utility-red text-white' : 'border-utility-muted'}`}
        >
          {hasTick && <Icon name="check" className="size-14" />}
        </span>
      </button>
    </div>
  )
}

/**
 * The dialog answers with a position, which is looked up in this same array, so the order here is
 * both what is shown and what is picked. The type promises at least one entry, which lets the bar
 * fall back on the first without a check.
 */
const sortings: readonly [Sorting, ...Sorting[]] = [
  { key: 'cheapest', title: 'Giá thấp nhất', label: 'Giá', isUp: true },
  { key: 'dearest', title: 'Giá cao nhất', label: 'Giá', isUp: false },
  { key: 'leavesFirst', title: 'Giờ đi sớm nhất', label: 'Giờ đi', isUp: true },
  { key: 'leavesLast', title: 'Giờ đi muộn nhất', label: 'Giờ đi', isUp: false },
  { key: 'landsFirst', title: 'Giờ đến sớm nhất', label: 'Giờ đến', isUp: true },
  { key: 'landsLast', title: 'Giờ đến muộn nhất', label: 'Giờ đến', isUp: false },
]

interface Sorting {
  key: SortKey
  title: string
  /** What the bar says, beside an arrow. */
  label: string
  /**
   * Direction of the arrow: up for rising values, so the cheapest or earliest flight comes first.
   */
  isUp: boolean
}

/**
 * The label "Giá" is the same for cheapest and dearest, so the arrow carries the difference; its
 * aria-label says it to screen readers.
 */
const SortSign = ({ isUp }: { isUp: boolean }) => (
  <svg
    viewBox="0 0 24 24"
    className="size-20 text-utility-red"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    strokeLinecap="round"
    role="img"
    aria-label={isUp ? 'Tăng dần' : 'Giảm dần'}
  >
    <path d={isUp ? 'M6 20V5M2.500 8.500L6 5l3.500 3.500' : 'M6 4v15M2.500 15.500L6 19l3.500-3.500'} />
    <path d="M13 6h4M13 12h6M13 18h8" />
  </svg>
)

/**
 * Hidden from screen readers, because the button's own text already names it.
 */
const FilterSign = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-20"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    aria-hidden="true"
  >
    <path d="M3 5h18l-7 8.500V20l-4-2v-4.500z" strokeLinejoin="round" />
  </svg>
)
