/*
 * Lays out what a voucher takes off, product by product, with the totals below. All of it comes in
 * `detail` from the page that opens this one; the amounts are HTML ready to be shown, so nothing
 * is added up here. The products scroll between the heading and the totals, and a long list starts
 * folded. The footer can lead on to the details of the voucher, opened for reading.
 */
import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import type { VoucherApplyDetail } from '@/grocery/base/orders/voucher-records'
import { ComboProducts } from '@/grocery/base/ui/combo-products'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { MoreToggle } from '@/grocery/base/ui/more-toggle'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import type { Voucher } from '@/grocery/base/vouchers/voucher'
import { VoucherCardBrief } from '@/grocery/base/vouchers/voucher-card-brief'
import { useClose } from '@/platform/navigation/use-route'
import { SheetPage } from '../parts/sheet-page'
import { showVoucherDetail } from './show-voucher-detail'

/**
 * Derived from the record, so that it follows when the fields of a product change.
 */
type Products = VoucherApplyDetail['voucherForProduct']['voucherProducts']

/** How much a voucher takes off each product. */
export default function VoucherRedeemPage({ voucher, detail }: ArgumentsOf<'VoucherRedeemPage'>) {
  const { title, voucherProducts: products, voucherTotalDetails: totals } = detail.voucherForProduct
  const close = useClose()
  // The note is about the whole list but comes with the products, so it is read from the first.
  // Without products it is undefined and the footer has the button alone.
  const note = products[0]?.clientSourcingInfo.messageBottomNote
  // `||` lets an empty title fall back to the fixed one as well. The totals have their labels as
  // keys, so no two of them may share a label.
  return (
    <SheetPage>
      <section className="flex h-[95dvh] min-h-0 flex-col pt-16">
        <SheetHeading title={detail.title || 'Chi tiết giảm giá'} showBottomBorder />
        <div className="min-h-0 grow overflow-y-auto overscroll-contain pt-12">
          {voucher && (
            <div className="px-16 pb-16">
              <VoucherCardBrief voucher={voucher} />
            </div>
          )}
          <h3 className="px-16 pb-4 font-bold">{title}</h3>
          <ProductList products={products} />
        </div>
        <dl className="flex shrink-0 flex-col gap-12 border-t border-line px-16 pt-16 pb-24">
          {totals.map(({ label, value }) => (
            <div key={label} className="flex justify-between gap-16">
              <dt className="min-w-0">
                <HtmlView html={label} />
              </dt>
              <dd className="shrink-0">
                <HtmlView html={value} />
              </dd>
            </div>
          ))}
        </dl>
        <footer className="shrink-0 border-t border-line px-16 py-8">
          {note && <Note note={note} voucher={voucher} />}
          <WideButton label="Đã hiểu" onTap={() => close()} />
        </footer>
      </section>
    </SheetPage>
  )
}

/** As many products as there is room for; the others unfold. */
function ProductList({ products }: { products: Products }) {
  const [isExpanded, setIsExpanded] = useState(false)
  // 0.95 matches the `95dvh` of the sheet. A window 800 high gives (760 - 370) / 64 = 6.09, so 6
  // products; one 600 high gives 3.1, which is raised to 4. The height is read at each render, so
  // resizing the window doesn't by itself change the number.
  const room = Math.max(4, Math.floor((innerHeight * 0.95 - 370) / 64))
  // `slice(0, undefined)` takes the whole list. The toggle depends on `room` and not on what is
  // shown, so it stays after unfolding; with room for 6 and just 6 products there is none.
  return (
    <>
      <ul className="mx-16 divide-y divide-line">
        {products.slice(0, isExpanded ? undefined : room).map((product, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the products have no ids, and their order stays
          <li key={place} className="py-12">
            <Product product={product} />
          </li>
        ))}
      </ul>
      {room < products.length && (
        <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
      )}
    </>
  )
}

function Product({ product }: { product: Products[number] }) {
  // `clientSourcingInfo` goes whole to `ComboProducts`, including the note that the page shows in
  // its footer.
  const { productName, productImage, totalPriceHtml, voucherAmountHtml, clientSourcingInfo: combo } = product
  // `min-w-0` allows the middle column to become narrower than its text. Without it a long name
  // would push the amount aside and not be cut.
  return (
    <>
      <div className="flex items-center gap-12">
        <GroceryPicture
          url={productImage}
          width={48}
          height={48}
          fit="cover"
          className="shrink-0 rounded-4"
        />
        <div className="flex min-w-0 grow flex-col gap-4">
          <p className="truncate">{productName}</p>
          <HtmlView html={totalPriceHtml} />
        </div>
        <HtmlView html={voucherAmountHtml} className="shrink-0 text-right" />
      </div>
      <ComboProducts {...combo} />
    </>
  )
}

/** Which products the voucher leaves out. */
const Note = ({ note, voucher }: { note: string; voucher: Voucher | undefined }) => (
  <div className="contain-paint pb-12 text-muted">
    <HtmlView html={note} className="inline" />{' '}
    {voucher?.voucherCode && voucher.voucherName && (
      <button
        type="button"
        className="py-4 text-info"
        onClick={() => void showVoucherDetail({ voucher, isUnderstandOnly: true })}
      >
        Xem chi tiết mã giảm giá
      </button>
    )}
  </div>
)
