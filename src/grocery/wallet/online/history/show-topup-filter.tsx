/*
 * Opens a sheet in which the buyer picks a month and a status for the history. The picks are held
 * in the sheet and reach the caller only through the search button, which closes it with both.
 * Leaving it another way gives undefined, which the caller can tell from an empty filter.
 */
import { type ReactNode, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { SheetBar } from '@/grocery/base/ui/sheet-bar'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { DateTime } from '@/platform/format/date-time'
import { useClose } from '@/platform/navigation/use-route'
import type { Month, TopupFilter } from './history-api'
import { transactionStatuses } from './transaction-status'

/** Lets the buyer narrow the history down, and completes with the new filter. */
export const showTopupFilter = (applied: TopupFilter): Promise<TopupFilter | undefined> =>
  showOGBottomSheet<TopupFilter>(<FilterPopup applied={applied} />, { label: 'Bộ lọc chi tiết' })

function FilterPopup({ applied }: { applied: TopupFilter }) {
  const close = useClose<TopupFilter>()
  // A copy to work on, starting from the applied filter. Each tap builds a new filter from the
  // half that changes and the half that stays; leaving a half out means all months or all
  // statuses. Clearing drops both but keeps the sheet open.
  const [{ month, status }, setFilter] = useState(applied)
  return (
    <>
      <SheetBar title="Bộ lọc chi tiết" action={{ label: 'Bỏ chọn', onTap: () => setFilter({}) }} />
      <div className="flex min-h-0 flex-col gap-8 overflow-y-auto bg-surface py-8">
        <Choices title="Theo tháng">
          <Choice isChosen={!month} onTap={() => setFilter({ status })}>
            Tất cả
          </Choice>
          {recentMonths().map((other) => (
            <Choice
              key={other.month}
              isChosen={month?.month === other.month}
              onTap={() => setFilter({ month: other, status })}
            >
              Tháng {other.month}/{other.year}
            </Choice>
          ))}
        </Choices>
        <Choices title="Theo trạng thái">
          <Choice isChosen={!status} onTap={() => setFilter({ month })}>
            Tất cả
          </Choice>
          {transactionStatuses.map(({ code, title }) => (
            <Choice key={code} isChosen={code === status} onTap={() => setFilter({ month, status: code })}>
              {title}
            </Choice>
          ))}
        </Choices>
      </div>
      <footer className="shrink-0 border-t border-line px-16 pt-12 pb-[calc(env(safe-area-inset-bottom)+16px)]">
        <WideButton label="Tìm kiếm" onTap={() => close({ month, status })} />
      </footer>
    </>
  )
}

const Choices = ({ title, children }: { title: string; children: ReactNode }) => (
  <fieldset className="bg-white px-16 pb-16">
    <legend className="contents">
      <span className="block py-12 text-12 font-bold text-body uppercase">{title}</span>
    </legend>
    <div className="grid grid-cols-2 gap-8">{children}</div>
  </fieldset>
)

interface ChoiceProps {
  isChosen: boolean
  onTap: () => void
  children: ReactNode
}

/**
 * The chosen look hangs on aria-pressed alone, so what is seen and what a screen reader says can't
 * drift apart.
 */
const Choice = ({ isChosen, onTap, children }: ChoiceProps) => (
  <button
    type="button"
    aria-pressed={isChosen}
    onClick={onTap}
    className="h-40 rounded-4 border-2 border-surface bg-surface aria-pressed:border-brand aria-pressed:bg-white"
  >
    {children}
  </button>
)

/** The present month and the four before it. */
function recentMonths(): readonly Month[] {
  // Read once, so that the five months are counted from the same day.
  const today = DateTime.now()
  // Five months in a row never share a number, which is why the list can use the month without the
  // year as its key and to find the chosen one. With more than twelve that would no longer hold.
  return [0, 1, 2, 3, 4].map((back) => {
    // The month may fall to 0 or below and has to be carried into the year before: in February,
    // two back is month 0, meant as December of last year.
    const { month, year } = DateTime.local(today.year, today.month - back)
    return { month, year }
  })
}
