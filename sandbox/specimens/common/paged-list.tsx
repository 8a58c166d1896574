/*
 * Drives PagedListView through loading, failure, an empty list, a lost page and the end, with
 * bills made up on the spot. Each Bills creates its own PagedList, whose fetch waits, fails for
 * chosen requests or returns up to ten numbers.
 */
import { useState } from 'react'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { fail, ok } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'

interface ListProps {
  /** How many bills there are. */
  total?: number
  /** Which requests come to nothing. */
  lost?: readonly number[]
  /**
   * Keeps the first page from arriving while the specimen is looked at.
   */
  isSlow?: boolean
}

function Bills({ total = 35, lost = [], isSlow = false }: ListProps) {
  const [list] = useState(() => {
    // Counts requests, not pages, so a retry gets a new number: with lost={[1]} the first attempt
    // fails and the second succeeds.
    let request = 0
    return new PagedList({
      fetch: async (page) => {
        request++
        // 1e8 ms is over 27 hours and still below the largest delay setTimeout accepts.
        await new Promise((resolve) => setTimeout(resolve, isSlow ? 1e8 : 300))
        if (lost.includes(request)) return fail({ kind: 'empty' } as const)
        // With 35 bills, page 4 gives 5 and page 5 gives 0; without the lower bound the length
        // would be negative.
        const count = Math.max(Math.min(total - (page - 1) * 10, 10), 0)
        return ok(Array.from({ length: count }, (_, place) => (page - 1) * 10 + place + 1))
      },
      itemsOf: (bills) => bills,
      hasMore: (_, count) => count < total,
      idOf: (bill) => bill,
    })
  })
  return (
    <div className="h-400 bg-white">
      <PagedListView
        list={list}
        label="Hóa đơn"
        empty={<p className="p-16 text-center text-muted">Chưa có hóa đơn nào</p>}
        end={<p className="p-16 text-center text-muted">Hết</p>}
      >
        {(bill) => <p className="border-b border-line p-16">Hóa đơn {bill}</p>}
      </PagedListView>
    </div>
  )
}

export default {
  Loading: <Bills isSlow />,
  Failed: <Bills lost={[1]} />,
  Empty: <Bills total={0} />,
  'A page is missing': <Bills total={14} lost={[2]} />,
  'To the end': <Bills />,
}
