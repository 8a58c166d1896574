/*
 * Shows what the cubit holds: a spinner while loading, a failure that can be retried or left, or
 * the products as a list of single choices. Loading starts once the sheet is mounted. The button
 * waits for confirm and closes the sheet with its answer, whether that is the changed lines or
 * nothing. The texts and prices hang on the same promotion check by which the cubit decides what
 * confirming does.
 */
import { useEffect } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { formatCurrencyD } from '@/platform/format/money'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { CartProduct } from '../cart/cart-product'
import type { AddMultiProductData } from '../cart/quantity-requests'
import { gender } from '../core/grocery-shared'
import { isActiveNewBuyerPromotion } from '../goods/new-buyer-promotion'
import { Choice } from '../offers/choice'
import { LoadingFailed } from '../ui/nothing-found'
import { BottomSheetSelectProductCubit } from './bottom-sheet-select-product-cubit'
import { ChoiceProduct, ChoiceSheet } from './choice-sheet'

/** Of several products for new buyers only one can have the special price: the buyer says which. */
export default function BottomSheetSelectProduct({
  isDismissible = true,
  ...candidates
}: ArgumentsOf<'BottomSheetSelectProduct'>) {
  // Closing without a value answers undefined, which callers also get when the server refused or
  // when just the special price moved. An undefined answer therefore doesn't tell these cases
  // apart.
  const close = useClose<readonly AddMultiProductData[]>()
  const choice = useOwnBloc(() => new BottomSheetSelectProductCubit(candidates))
  const state = useBloc(choice)
  useEffect(() => void choice.load(), [choice])
  // True holds the back step up, so a sheet that asks for a choice stays open.
  useBackHandler(() => !isDismissible)

  if (state.kind === 'BottomSheetSelectProductInitial')
    return (
      <div className="h-160">
        <CentredSpinner />
      </div>
    )
  // The close button is there even when the sheet isn't dismissible: without products nothing can
  // be chosen, and the buyer would have no other way out than a retry that works.
  if (state.kind === 'BottomSheetSelectProductFailure')
    return (
      <section className="rounded-t-8 bg-white pb-[calc(16px+env(safe-area-inset-bottom))]">
        <LoadingFailed onRetry={() => void choice.load()} />
        <WideButton style="Secondary" label="Đóng" onTap={() => close()} className="mt-8" />
      </section>
    )

  // While saving, the list stays in place and a spinner lies over the whole sheet, covering the
  // choices and the button.
  const { products, selectedIndex, isSaving } = state
  const { title, button, reason } = isActiveNewBuyerPromotion() ? priceTexts : productTexts()
  return (
    <ChoiceSheet {...{ title, isDismissible, reason }}>
      <ul className="min-h-0 divide-y divide-line overflow-y-auto overscroll-contain pt-4">
        {products.map((product, index) => (
          <li key={product.id} className="px-16 py-12">
            <Choice type="single" isChosen={index === selectedIndex} onTap={() => choice.select(index)}>
              <ChoiceProduct image={product.img} labels={product.labelView} name={product.name}>
                <p className="mt-4 truncate font-bold">{formatCurrencyD(newBuyerPrice(product))}</p>
              </ChoiceProduct>
            </Choice>
          </li>
        ))}
      </ul>
      <footer className="shrink-0 border-t border-line px-16 py-8">
        <WideButton label={button} onTap={async () => close(await choice.confirm())} />
      </footer>
      {isSaving && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </ChoiceSheet>
  )
}

const priceTexts = {
  title: 'Lựa chọn sản phẩm',
  button: 'Chọn sản phẩm áp dụng ưu đãi',
  reason: {
    title: 'Có sự thay đổi sản phẩm ưu đãi trong giỏ hàng',
    text: 'Vui lòng chọn mua sản phẩm dưới đây với mức giá ưu đãi',
  },
}

/**
 * A function, unlike the texts above, because gender() has to be asked when the sheet is drawn and
 * not when the module loads.
 */
const productTexts = () => ({
  title: 'Chọn sản phẩm',
  button: 'Chọn sản phẩm',
  reason: {
    title: `${gender()} được chọn mua 1 sản phẩm với giá sốc trong chương trình Khách hàng mới`,
    text: 'Các sản phẩm còn lại sẽ bỏ ra khỏi giỏ hàng',
  },
})

/**
 * With the promotion active, a first price of 1000 is shown in place of a final price of 20000.
 * Without the promotion, or when the product has no such price, the final price is shown. A price
 * of 0 counts as a price, since ?? passes over just null and undefined.
 */
const newBuyerPrice = ({ promotionInfo, finalPrice }: CartProduct): number =>
  (isActiveNewBuyerPromotion() ? promotionInfo?.prices[0]?.price : undefined) ?? finalPrice
