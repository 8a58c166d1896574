/*
 * Lays out a wallet's payment detail as a tall sheet: a message, the products, the totals and two
 * buttons at the foot. The texts are shown as the record brings them; the one thing decided here
 * is how many products are listed. Both buttons close the sheet and differ just in the answer: one
 * gives nothing, the other "topUp". Starting the top-up is left to whoever awaits that answer.
 */
import { useState } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import type { DetailPaymentGrelbyWallet } from '@/grocery/base/orders/payment-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { MoreToggle } from '@/grocery/base/ui/more-toggle'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'

/** Tells why the grocery's wallet can't pay the whole order. Answers "topUp" when the buyer wants to change that. */
export const showWalletDetail = (detail: DetailPaymentGrelbyWallet): Promise<'topUp' | undefined> =>
  showOGBottomSheet(<DetailPaymentGrelbyWalletBottomSheet detail={detail} />, { label: detail.title })

/**
 * The section has a fixed height and its middle part scrolls. `min-h-0` lets that part shrink
 * below the height of its content; without it a long list would push the footer with the buttons
 * out of the sheet. Product names and prices are rendered as plain text, while the message,
 * product details and totals go through `HtmlView` as markup.
 */
function DetailPaymentGrelbyWalletBottomSheet({ detail }: { detail: DetailPaymentGrelbyWallet }) {
  const { title, topMessageHtml, productsDetail, totalDetail } = detail
  const { products } = productsDetail
  // Folded, the list ends after two products: of five, `slice(0, 2)` shows two and the toggle
  // appears. With two or fewer both states would look the same, so there is no toggle.
  const [isExpanded, setIsExpanded] = useState(false)
  // Called without a value, as the first button does, it gives the `undefined` in the promise's
  // type.
  const close = useClose<'topUp'>()
  return (
    <section className="flex h-[93dvh] min-h-0 flex-col pt-8">
      <SheetHeading title={title} showBottomBorder />
      <div className="min-h-0 grow overflow-y-auto overscroll-contain p-16">
        <div className="flex gap-12 rounded-8 bg-info-tint p-12">
          <StatusIcon status="information" />
          <HtmlView html={topMessageHtml} className="min-w-0 text-body" />
        </div>
        <h3 className="mt-16 font-bold">{productsDetail.title}</h3>
        <ul className="divide-y divide-line">
          {(isExpanded ? products : products.slice(0, 2)).map((product, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
            <li key={place} className="flex gap-12 py-12">
              <GroceryPicture
                url={product.productImage}
                width={48}
                height={48}
                fit="cover"
                className="shrink-0 rounded-4"
              />
              <div className="flex min-w-0 flex-col gap-4">
                <p className="line-clamp-2">{product.productName}</p>
                {product.price && <p className="line-clamp-2">{product.price}</p>}
                {product.detail && <HtmlView html={product.detail} className="text-muted" />}
              </div>
            </li>
          ))}
        </ul>
        {products.length > 2 && (
          <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
        )}
        <dl className="mt-8 flex flex-col gap-16 border-t border-line pt-16">
          {totalDetail.map(({ label, value }) => (
            <div key={label} className="flex justify-between gap-16">
              <dt className="min-w-0 grow">
                <HtmlView html={label} />
              </dt>
              {value && (
                <dd className="shrink-0 text-right">
                  <HtmlView html={value} />
                </dd>
              )}
            </div>
          ))}
        </dl>
      </div>
      <footer className="flex shrink-0 gap-8 border-t border-line px-16 py-8">
        <BigButton style="Secondary" label="Đã hiểu" className="flex-1" onTap={() => close()} />
        <BigButton label="Nạp tiền" className="flex-1" onTap={() => close('topUp')} />
      </footer>
    </section>
  )
}
