/*
 * Shows a menu dialog with the fixed times from time-filter and the custom one after them, and
 * resolves its promise with the row that was tapped. Rows are matched to the current choice by
 * object identity, so the caller has to pass one of the shared constants; an equal copy would
 * leave no row ticked.
 */
import { Icon } from '@/common/ui/media/icon'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { customTime, type TimeFilter, timeFilters } from './time-filter'

/** Drops the menu of times from the app bar, and completes with the buyer's choice. */
export const showTimeFilter = (selected: TimeFilter): Promise<TimeFilter | undefined> =>
  showDialog<TimeFilter>(<TimeFilterMenu selected={selected} />, {
    kind: 'menu',
    transition: 'fade',
    duration: 120,
    label: 'Thời gian',
  })

function TimeFilterMenu({ selected }: { selected: TimeFilter }) {
  // Its type argument agrees with that of showDialog, because the filter given to close becomes
  // the result of that promise.
  const close = useClose<TimeFilter>()
  return (
    <ul className="absolute top-[calc(env(safe-area-inset-top)+44px)] right-8 w-180 rounded-8 bg-white py-4 shadow-[0_4px_16px_rgb(15_30_41/20%)]">
      {[...timeFilters, customTime].map((filter) => (
        <li key={filter.label}>
          <button
            type="button"
            aria-pressed={filter === selected}
            onClick={() => close(filter)}
            className="flex h-40 w-full items-center justify-between px-16 text-left active:bg-surface aria-pressed:font-bold"
          >
            {filter.label}
            {filter === selected && <Icon name="check" className="size-20 text-brand" />}
          </button>
        </li>
      ))}
    </ul>
  )
}
