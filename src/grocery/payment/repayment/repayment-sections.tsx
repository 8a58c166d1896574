/*
 * Draws the parts of a repayment from one `Repayment` record: the sum and method, the products,
 * and the receiver with the address. None of them changes the record. A tap on the change button
 * first checks the record's messages, then opens the method page and waits for its result. The
 * choice goes to the parent through `onChanged`, so a new method shows here only once the parent
 * passes a new record.
 */
import { useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import { nameWithCard, PaymentInfo, type PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import type { Repayment } from '@/grocery/base/orders/repayment'
import { TotalInfo } from '@/grocery/base/orders/total-info'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { MoreToggle } from '@/grocery/base/ui/more-toggle'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import { formatCurrencyD } from '@/platform/format/money'
import type { PaymentMethodArguments } from '../methods/payment-method-bloc'
import { ShippingTag } from '../parts/shipping-tag'

interface SectionProps {
  repayment: Repayment
}

interface PaymentSectionProps extends SectionProps {
  /**
   * Called only with a chosen method; a refusal or a method page that gives no choice doesn't
   * reach the parent.
   */
  onChanged: (method: PaymentMethodEntity) => void
}

/** What is to be paid, and how. */
export function PaymentSection({ repayment, onChanged }: PaymentSectionProps) {
  // Two flags govern the change of method: `isOffChangePaymentMethod` removes the button
  // altogether, while `paymentInfo.isChangePaymentMethod` is read only after a tap, in
  // `canChangeMethod`.
  const { totalInfo, paymentInfo, isOffChangePaymentMethod } = repayment
  const change = async () => {
    // The check has to come first, as `&&` then keeps the method page from opening after a
    // refusal. `chosen` ends up as `false`, `undefined` or a method, and only the last is passed
    // on.
    const chosen = canChangeMethod(repayment) && (await chooseMethod(repayment))
    if (chosen) onChanged(chosen)
  }
  return (
    <section className="bg-white p-16">
      <p className="flex items-center justify-between text-muted">
        {totalInfo.labelGrandTotal}
        <strong className="text-16 text-brand">{formatCurrencyD(totalInfo.grandTotal)}</strong>
      </p>
      <p className="mt-12 flex items-center justify-between gap-12 text-muted">
        {paymentInfo.labelPaymentMethod}
        <strong className="flex min-w-0 items-center gap-4 text-right text-ink">
          {paymentInfo.logoPaymentMethod && (
            <GroceryPicture
              url={paymentInfo.logoPaymentMethod}
              alt=""
              width={24}
              height={24}
              fit="contain"
              className="shrink-0"
            />
          )}
          {nameWithCard(paymentInfo.namePaymentMethod, paymentInfo.cardPaymentMethod)}
        </strong>
      </p>
      {!isOffChangePaymentMethod && (
        <button type="button" onClick={() => void change()} className="-mb-8 ml-auto block py-8 text-info">
          Đổi phương thức thanh toán
        </button>
      )}
    </section>
  )
}

/** The server may object, or only warn. */
function canChangeMethod({ paymentInfo }: Repayment): boolean {
  const { warningChangePaymentMethod: warning, errorMessage, isChangePaymentMethod } = paymentInfo
  // Without any message the change is allowed, whatever `isChangePaymentMethod` says.
  if (!warning && !errorMessage) return true
  // A warning goes before an error: with warning "A" and error "B", only "A" is shown, in the
  // style of a warning.
  showToastMessage(warning || errorMessage, warning ? 'pageWarning' : 'pageError')
  // The flag decides, not the kind of message: if it's true, the toast appears and the method page
  // still opens.
  return isChangePaymentMethod
}

async function chooseMethod(repayment: Repayment): Promise<PaymentMethodEntity | undefined> {
  const { stationInfo, totalInfo, tirselInfo, regionId } = repayment
  const { currentPaymentMethod } = repayment.paymentInfo
  const { grandTotal, extraGrandTotal } = totalInfo
  // Only the current method and the two totals are picked out of their records; the station,
  // `tirselInfo` and the region go along as they are.
  const args: PaymentMethodArguments = {
    ...{ stationCode: stationInfo.stationCode, tirselInfo, regionId, isFromRepayment: true },
    paymentInfo: PaymentInfo.make({ currentPaymentMethod }),
    totalInfo: TotalInfo.make({ grandTotal, extraGrandTotal }),
  }
  // A page that closes without a result gives `undefined` here, which `change` takes as no choice.
  return (await openPage('ogPaymentMethod', args))?.currentPaymentMethod
}

/**
 * `slice(0, 1)` shows just the first attribute of a product and copes with a product that has
 * none.
 */
export function ProductSection({ repayment: { orderNumber, productsInfo: products } }: SectionProps) {
  const [isExpanded, setIsExpanded] = useState(false)
  // Can be negative: one product gives 1 - 2 = -1, hence the test for `hidden > 0` below. Five
  // products give 3 and the label "Xem thêm (3)". The number doesn't depend on `isExpanded`, so
  // the toggle stays in place to fold the list again.
  const hidden = products.length - shownAtFirst
  return (
    <section className="bg-white px-16 pt-16">
      <p className="text-muted">
        Mã đơn hàng: <strong className="text-ink">{orderNumber}</strong>
      </p>
      <ul className="flex flex-col gap-12 pt-12 pb-16">
        {products.slice(0, isExpanded ? undefined : shownAtFirst).map((product, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the products have no ids, and their order stays
          <li key={place} className="flex gap-12">
            <GroceryPicture
              url={product.productImage}
              width={40}
              height={40}
              fit="cover"
              className="shrink-0 rounded-4"
            />
            <div className="min-w-0">
              <p className="truncate">{product.productName}</p>
              {product.productAttributes.slice(0, 1).map(({ label, value }) => (
                <p key={label} className="mt-4 text-12 text-muted">
                  {label}: {value}
                </p>
              ))}
            </div>
          </li>
        ))}
      </ul>
      {hidden > 0 && (
        <div className="border-t border-line">
          <MoreToggle
            isExpanded={isExpanded}
            onToggle={() => setIsExpanded(!isExpanded)}
            label={`Xem thêm (${hidden})`}
          />
        </div>
      )}
    </section>
  )
}

/**
 * Length of the folded list. It may stand below its user because it's read on rendering, when the
 * module has already run.
 */
const shownAtFirst = 2

/** Who gets the order, and where. */
export function ShipmentSection({ repayment }: SectionProps) {
  // With `isD2d` the station's name and phone are left out, but the address stays. Empty parts are
  // dropped before joining, so a station without a phone shows its name with no loose dash.
  const { reqCustomerInfo: receiver, stationInfo: station, isD2d } = repayment
  return (
    <section className="bg-white p-16">
      <p className="font-bold">
        {receiver.fullName} - {receiver.telephone}
      </p>
      <div className="relative mt-16 pt-20">
        <ShippingTag title={station.title} isD2d={isD2d} />
        <div className="grid grid-cols-[auto_1fr] gap-8 rounded-8 px-12 pt-24 pb-12 text-12 text-body shadow-[0_0_8px_rgb(0_0_0/12%)]">
          <ZVResourceImage image="icon16_store" width={16} height={16} />
          <div>
            {!isD2d && (
              <p className="mb-8 font-bold">
                {[station.stationName, station.stationPhone].filter(Boolean).join(' - ')}
              </p>
            )}
            <p>{station.fullAddress}</p>
          </div>
          <ZVResourceImage image="icon16_time_3h" width={16} height={16} />
          <HtmlView html={station.deliveryDurationNote} />
        </div>
      </div>
    </section>
  )
}
