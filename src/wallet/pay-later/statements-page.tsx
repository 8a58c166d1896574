/*
 * Lists the buyer's statements a page at a time and lets them narrow the list to one month. A
 * PagedList holds both the loaded months and the filter, where an empty string stands for all
 * months. The sheet of months closes with a key such as "202501", which is loaded as the new
 * filter; the button, the empty text and the marked entry of the sheet follow from there. The
 * company serves only to work out which months the sheet offers.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { PageFrame } from '../base/kit/page-frame'
import { showWalletSheet } from '../base/kit/show-wallet-sheet'
import { MovementRow } from './movement-row'
import {
  type Company,
  contentOf,
  fetchStatements,
  type StatementMonth,
  statementsPerPage,
} from './pay-later-api'
import { monthLabel, statementMonths } from './statement-months'

/** What was spent on credit, month by month. */
export default function StatementsPage({ company }: { company: Company | undefined }) {
  const statements = useOwnBloc(
    () =>
      new PagedList({
        // The second argument is the list's current filter, so later pages ask for the same month
        // as the first.
        fetch: (page, month: string) => fetchStatements(page, month),
        itemsOf: ({ months }) => months,
        // A full page of 10 may have another behind it, a shorter one is the last. When the total
        // is an exact multiple of 10, one more request comes back empty and ends the list.
        hasMore: ({ months }) => months.length >= statementsPerPage,
        idOf: contentOf,
        filter: '',
      }),
  )
  // The chosen month is read from the list itself, so there is no second copy that could differ
  // from what was loaded.
  const chosen = useBloc(statements, { select: ({ filter }) => filter })

  const chooseMonth = async () => {
    const month = await showWalletSheet<string>(
      <Months months={statementMonths(company)} chosen={chosen} />,
      { title: 'Lọc theo kỳ sao kê', share: 0.6 },
    )
    // Compare with undefined and not by truth: leaving the sheet without a choice gives undefined,
    // while '' is the choice of all months and has to load.
    if (month !== undefined) void statements.load(month)
  }
  return (
    <PageFrame
      title="Lịch sử sao kê"
      actions={[
        <button
          key="month"
          type="button"
          aria-label="Lọc theo kỳ sao kê"
          onClick={() => void chooseMonth()}
          className="h-44 px-16 text-14 font-medium text-wallet"
        >
          Lọc
        </button>,
      ]}
      isStill
    >
      <PagedListView
        list={statements}
        label="Sao kê"
        empty={
          <p className="p-32 text-center text-14 text-muted">
            {chosen ? `${monthLabel(chosen)} không có sao kê` : 'Bạn chưa có sao kê nào'}
          </p>
        }
        end={<p className="p-16 text-center text-13 text-muted">Bạn đã xem hết giao dịch</p>}
      >
        {(month) => <Month {...month} />}
      </PagedListView>
    </PageFrame>
  )
}

/**
 * A missing total shows as 0, and a line without a description gets an empty title, since
 * MovementRow requires a string.
 */
const Month = ({ month, spent = 0, lines }: StatementMonth) => (
  <section>
    <header className="flex justify-between bg-surface px-16 py-10 text-13">
      <h2 className="font-bold">{monthLabel(month)}</h2>
      <p>Chi tiêu: {formatCurrencyD(spent)}</p>
    </header>
    {lines.map((line, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a statement never changes
      <MovementRow key={at} {...line} title={line.description ?? ''} />
    ))}
  </section>
)

/** Closed with the chosen month; empty for all of them. */
function Months({ months, chosen }: { months: readonly string[]; chosen: string }) {
  // What `close` is given becomes the result of `showWalletSheet` in `chooseMonth`, so both must
  // agree on the type and on '' for all months.
  const close = useClose<string>()
  return (
    <ul>
      {['', ...months].map((month) => (
        <li key={month}>
          <button
            type="button"
            aria-pressed={month === chosen}
            onClick={() => close(month)}
            className="h-48 w-full border-line border-b px-16 text-left text-14 active:bg-surface aria-pressed:font-bold aria-pressed:text-wallet"
          >
            {monthLabel(month) || 'Tất cả'}
          </button>
        </li>
      ))}
    </ul>
  )
}
