/*
 * Offers one insurance for one product, with a checkbox, its price and a button for its terms. A
 * tick changes nothing locally: a changed copy of the products goes out through askCheckout, and
 * the box follows isSelected from the props. The terms are opened by the app over the checkout
 * channel.
 */
import { useEffect, useRef } from 'react'
import { askCheckout } from '@/checkout/base/ask-checkout'
import { checkoutChannel } from '@/checkout/base/checkout-channel'
import type { Insurance, Product, ProductInsurance } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { CheckBox } from '@/common/ui/input/check-box'
import { formatAmountText } from '@/platform/format/money'

interface InsuranceOfferProps {
  /** Of the product. */
  hash: string
  insurance: ProductInsurance
  /**
   * Undefined when the catalogue has no entry for the insurance's code; the title is then empty
   * and the description left out.
   */
  about: Insurance | undefined
}

export function InsuranceOffer({ hash, insurance, about }: InsuranceOfferProps) {
  const { type, isSelected, premiums, vatFee, quantity } = insurance
  const title = about?.title ?? ''
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Drops a call that still waits when the offer goes away, so the app isn't told to open terms
  // the buyer has left behind.
  useEffect(() => () => clearTimeout(timer.current), [])
  // The app would open its page once for every tap.
  const showTerms = () => {
    // Each tap starts the half second anew: taps at 0, 200 and 400 ms make one call, at 900 ms.
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      void checkoutChannel.call('actionShowInsuranceInfo', [{ title, insurance_type: type }])
    }, 500)
  }
  // Takes the products from the state at the moment of the tap, not from the last render.
  const toggle = () =>
    void askCheckout({ products: withInsuranceToggled(checkout.state.products, hash, type) })
  return (
    <div className="mt-12 text-14">
      <div className="flex items-center gap-8">
        <CheckBox
          isChecked={isSelected}
          onChange={toggle}
          className="min-w-0 grow items-center gap-8 font-bold"
        >
          <span className="truncate">{title}</span>
        </CheckBox>
        <button type="button" onClick={showTerms} className="-m-8 shrink-0 p-8 text-info">
          Chi tiết
        </button>
      </div>
      <div className="pl-28 text-12">
        <p className="text-muted">{about?.description}</p>
        <p className="text-right">
          {formatAmountText(String(premiums + vatFee))} x {quantity}
        </p>
      </div>
    </div>
  )
}

/**
 * Flips the insurances of this type in the products with this hash and returns copies. The input
 * isn't changed, and whatever doesn't match keeps its identity.
 */
export const withInsuranceToggled = (
  products: readonly Product[],
  hash: string,
  type: number,
): readonly Product[] =>
  products.map((product) =>
    product.hash === hash
      ? {
          ...product,
          insurances: product.insurances.map((insurance) =>
            insurance.type === type ? { ...insurance, isSelected: !insurance.isSelected } : insurance,
          ),
        }
      : product,
  )
