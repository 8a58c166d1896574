/*
 * Gathers the small views of the sale pages: loading screens, cards of coming deals, sold bars,
 * clocks, list ends, and two messages that open on a tap. The examples are built once, when the
 * module loads, so whatever depends on the current time sits in a component and whatever opens
 * above the page waits for a button.
 */
import { useState } from 'react'
import OldSalePage from '@/events/sales/old/old-sale-page'
import { ListEnd } from '@/events/sales/views/list-end'
import { showSaleRules } from '@/events/sales/views/rules-sheet'
import { LoadingCards, SaleLoading } from '@/events/sales/views/sale-loading'
import { SlideClock } from '@/events/sales/views/slide-clock'
import { showSlotEnded } from '@/events/sales/views/slot-ended-dialog'
import { SoldProgress } from '@/events/sales/views/sold-progress'
import { SpecimenButton } from '../../specimen-button'

/**
 * The second paragraph is repeated 30 times to give the sheet a long text to fit.
 */
const rules = `<p><b>Thời gian:</b> mỗi ngày.</p>${'<p>Mỗi tài khoản mua tối đa 2 sản phẩm cùng loại trong một khung giờ.</p>'.repeat(30)}`

function Clock({ seconds }: { seconds: number }) {
  // The end is fixed once, when the clock mounts. Worked out in the body, it would move forward at
  // each render. 3725 seconds start at 1:02:05, and 360,010 seconds start at 100:00:10, so that
  // clock drops from three digits of hours to two after eleven seconds.
  const [endsAt] = useState(() => Date.now() + seconds * 1000)
  return <SlideClock endsAt={endsAt} />
}

/**
 * With 20 in stock, the remainders 20, 14, 4 and 0 mean 0, 30, 80 and 100 percent sold. They also
 * serve as keys, so they must stay distinct.
 */
export default {
  'A flash sale that is being loaded': (
    <div className="flex h-700 bg-primary">
      <SaleLoading sale="flash" categoryId={0} />
    </div>
  ),
  'A daily sale that is being loaded': (
    <div className="flex h-700 bg-surface">
      <SaleLoading sale="daily" categoryId={5} />
    </div>
  ),
  'The daily sale as it was, to which no address leads': (
    <div className="h-700">
      <OldSalePage />
    </div>
  ),
  'Cards of coming deals': (
    <div className="flex flex-col gap-16 bg-surface py-16">
      <LoadingCards sale="flash" layout="grid" isSelling={false} count={2} />
      <LoadingCards sale="daily" layout="list" isSelling={false} count={1} />
    </div>
  ),
  'How much is sold': (
    <div className="flex w-150 flex-col gap-8 p-16">
      {[20, 14, 4, 0].map((remain) => (
        <SoldProgress key={remain} product={{ quantity: 20, remain }} />
      ))}
    </div>
  ),
  'A clock whose digits slide': (
    <div className="flex flex-col items-start gap-8 p-16">
      <Clock seconds={3725} />
      <Clock seconds={360_010} />
    </div>
  ),
  'The ends of lists': (
    <div className="bg-surface">
      <ListEnd count={0} />
      <ListEnd count={7} />
    </div>
  ),
  'A slot that has ended': (
    <SpecimenButton
      onTap={() =>
        showSlotEnded('Khung giờ Flash Sale này đã kết thúc. \nMời bạn tham gia khung giờ tiếp theo')
      }
    >
      Hết giờ
    </SpecimenButton>
  ),
  'Rules in a sheet of any height': (
    <SpecimenButton onTap={() => showSaleRules(rules)}>Thể lệ</SpecimenButton>
  ),
}
