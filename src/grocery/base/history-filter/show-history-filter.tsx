/*
 * Lets the buyer pick one month and one status in a bottom sheet, and hands the pick back through
 * the sheet's promise. Taps change only a draft that starts from the applied filter; the button at
 * the bottom closes the sheet with that draft. An absent month or status stands for all of them.
 */
import { type ReactNode, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { SheetBar } from '../ui/sheet-bar'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import type { HistoryFilter, Month } from './history-filter'

interface FilterChoices {
  /**
   * A month is told apart by its number alone, so no two may share one: 3/2024 and 3/2025 would
   * both show as chosen. Five months in a row, as `recentMonths` gives, never clash.
   */
  months: readonly Month[]
  statuses: readonly { code: string; title: string }[]
}

/** Lets the buyer narrow a history down, and completes with the new filter. */
export const showHistoryFilter = (
  applied: HistoryFilter,
  choices: FilterChoices,
): Promise<HistoryFilter | undefined> =>
  showOGBottomSheet<HistoryFilter>(<FilterPopup {...choices} applied={applied} />, {
    label: 'Bộ lọc chi tiết',
  })

function FilterPopup({ applied, months, statuses }: FilterChoices & { applied: HistoryFilter }) {
  const close = useClose<HistoryFilter>()
  // `applied` counts only on the first render. Each tap replaces the whole object, so choosing a
  // month has to pass `status` along, and the other way round. “Bỏ chọn” empties the draft, but
  // the caller gets that only through “Tìm kiếm”.
  const [{ month, status }, setFilter] = useState(applied)
  return (
    <>
      <SheetBar title="Bộ lọc chi tiết" action={{ label: 'Bỏ chọn', onTap: () => setFilter({}) }} />
      <div className="flex min-h-0 flex-col gap-8 overflow-y-auto bg-surface py-8">
        <Choices title="Theo tháng">
          <Choice isChosen={!month} onTap={() => setFilter({ status })}>
            Tất cả
          </Choice>
          {months.map((other) => (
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
          {statuses.map(({ code, title }) => (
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
 * `aria-pressed` tells screen readers of the choice and also drives the colours. The border keeps
 * its width in both states, so a tap doesn't shift the text.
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
