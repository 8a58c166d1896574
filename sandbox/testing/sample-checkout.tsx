/*
 * Makes up a complete checkout for one bus ticket, so that the shared checkout of the utilities
 * can be tried without a real service. The quote and the payment go through the real request
 * functions and share one order.
 */
import { useState } from 'react'
import { Category } from '@/utilities/base/catalogue/category'
import type { Checkout, Choice } from '@/utilities/base/frame/checkout'
import { makeOrder, quoteFees } from '@/utilities/base/paying/order-requests'

/** A bus ticket, as a small service of the utilities would sell it. */
export function sampleCheckout(more: Partial<Checkout> = {}): Checkout {
  // Kept apart because `quote` and `pay` hold on to this object. A price passed in `more` changes
  // the checkout's own field, but these two still work with 250.000đ unless they are replaced as
  // well.
  const order = {
    category: Category.make({
      id: 'bus-ticket',
      name: 'Vé xe khách',
      href: 'tien-ich/ve-xe',
      checkoutVersion: 'v3',
    }),
    price: { total: 250_000, original: 250_000 },
    product: { id: 'seat-7' },
  }
  return {
    ...order,
    goods: 'seat-7',
    Summary: Trip,
    Extras: Note,
    lines: () => [{ type: 'NoneTitle', title: '', details: new Map([['Vé người lớn (1x)', '250.000đ']]) }],
    quote: (choice) => quoteFees(order, choice),
    // The fee's hash comes from the quote in the current choice; before there is a quote it is
    // undefined.
    pay: (choice) =>
      makeOrder(
        'bus/v4/ticket',
        { productName: 'Vé xe khách', category: 'bus-ticket', feeHash: choice.quote?.feeHash },
        order,
        choice,
      ),
    ...more,
  }
}

/**
 * The remark about a discount appears only for a voucher value other than zero.
 */
const Trip = ({ quote }: Choice) => (
  <section className="bg-white p-16 text-14 text-utility-ink">
    <h2 className="font-bold text-16">Hà Nội → Hải Phòng</h2>
    <p>Ghế A7, 09:30 ngày 02/03{quote?.voucherValue ? ' (đã giảm giá)' : ''}</p>
  </section>
)

/**
 * The text stays in this component's own state: neither the quote nor the payment receives it.
 */
function Note() {
  const [note, setNote] = useState('')
  return (
    <input
      aria-label="Ghi chú"
      placeholder="Ghi chú cho nhà xe"
      value={note}
      onChange={({ target }) => setNote(target.value)}
      className="w-full bg-white p-16 text-14"
    />
  )
}
