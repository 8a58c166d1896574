/*
 * Lists the e-vouchers being bought and sums up the day of use and the email they go to. It only
 * reads the checkout session; tapping the summary opens the ticket sheet, which writes the day and
 * the email back there, and useBloc then redraws this section. The model can hide either question,
 * and the summary follows it.
 */
import { checkout } from '@/checkout/base/checkout-session'
import { useBloc } from '@/platform/state/use-bloc'
import { ProductLine } from '../order/product-line'
import { ShopName } from '../order/shop-name'
import { showTicketSheet } from './ticket-sheet'

/** The e-vouchers that are bought, for which day, and where they are sent. */
export function TicketSection() {
  const { model, useDate, receiveEmail } = useBloc(checkout)
  if (!model) return null
  const { products, insurances } = model.products
  // The summary disappears only when both the day and the email are hidden; when one is, just its
  // row is left out. The date falls back to its prompt with ??, since an unchosen day is
  // undefined, but the email needs ||, since an unfilled one is an empty string.
  return (
    <section className="bg-white pt-16 text-14">
      <h2 className="px-16 font-bold">Thông tin đơn hàng</h2>
      <ShopName {...model.shop} />
      <ul className="divide-y divide-line">
        {products.map((product) => (
          <li key={product.hash || product.id}>
            <ProductLine product={product} catalogue={insurances} />
          </li>
        ))}
      </ul>
      {!(model.isDateHidden && model.isEmailHidden) && (
        <button
          type="button"
          aria-label="Thay đổi thông tin nhận e-voucher"
          onClick={showTicketSheet}
          className="flex w-full items-center gap-16 border-t border-line p-16 text-left"
        >
          <dl className="grid min-w-0 grow grid-cols-[auto_1fr] gap-x-16 gap-y-8">
            {!model.isDateHidden && (
              <>
                <dt className="text-muted">Ngày sử dụng</dt>
                <dd className="text-right">{useDate?.format('dd/MM/yyyy') ?? 'Chọn ngày sử dụng'}</dd>
              </>
            )}
            {!model.isEmailHidden && (
              <>
                <dt className="text-muted">Email nhận</dt>
                <dd className="truncate text-right">{receiveEmail || 'Nhập địa chỉ email'}</dd>
              </>
            )}
          </dl>
          <span className="shrink-0 text-info">Thay đổi</span>
        </button>
      )}
    </section>
  )
}
