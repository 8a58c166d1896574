/*
 * Offers one more unit of a product at the usual price or at the new buyer's special one. Both
 * buttons end in buy, which moves the special price if asked, sends the raised quantity and closes
 * the sheet with the changed cart product. The request isn't awaited, so the sheet closes without
 * knowing the server's answer.
 */
import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'
import type { CartProduct } from '../cart/cart-product'
import { fromProductNewBuyer, toCartProduct } from '../cart/cart-product-mappers'
import { syncProductsTotalPrice } from '../cart/saved-cart'
import { updateQuantity } from '../cart/update-quantity'
import { gender } from '../core/grocery-shared'
import { selectNewBuyerProduct } from '../goods/new-buyer-promotion'
import { MainButton } from '../ui/main-button'
import { ChoiceProduct, ChoiceSheet } from './choice-sheet'

/** Another product has the new buyer's price already: this one is bought without it, or takes it over. */
export default function BottomSheetPromotionApplier({ product }: ArgumentsOf<'BottomSheetPromotionApplier'>) {
  const { img, labelView, name, finalPrice } = product
  const close = useClose<CartProduct>()
  // Isn't set back to false: one opened sheet buys one unit. React renders a click's state before
  // it handles the next click, so the second tap of a double tap already finds it true.
  const [isBuying, setIsBuying] = useState(false)

  const buy = ({ isWithPromotion }: { isWithPromotion: boolean }) => {
    // The sheet can still be tapped on its way out.
    if (isBuying) return
    setIsBuying(true)
    if (isWithPromotion) {
      // The choice comes before the quantity is sent, so that the request finds this product as
      // the one with the special price. The totals follow the choice, as they depend on it.
      selectNewBuyerProduct(product.id)
      syncProductsTotalPrice()
    }
    // The same number goes to the server and into the sheet's answer: a product not yet in the
    // cart goes from 0 to 1.
    const quantityInCart = product.quantityInCart + 1
    void updateQuantity(fromProductNewBuyer(product, quantityInCart))
    close(toCartProduct({ ...product, quantityInCart }))
  }
  return (
    <ChoiceSheet
      title="Chọn giá mua"
      reason={{
        title: 'Trong giỏ hàng đã có 1 sản phẩm với giá sốc của chương trình Khách hàng mới',
        text: `Để mua thêm sản phẩm ưu đãi khác, ${gender()} vui lòng chọn sản phẩm dưới đây với mức giá thường hoặc giá sốc.`,
      }}
    >
      <div className="min-h-0 overflow-y-auto px-16 py-28">
        <ChoiceProduct image={img} labels={labelView.list} name={name}>
          <p className="mt-4 truncate text-16 font-bold">{formatCurrencyD(finalPrice)}</p>
        </ChoiceProduct>
      </div>
      <footer className="flex shrink-0 gap-8 border-t border-line px-16 py-8 *:min-w-0 *:flex-1">
        <WideButton
          style="Secondary"
          label="Mua với giá thường"
          onTap={() => buy({ isWithPromotion: false })}
        />
        <MainButton
          text="Mua với giá sốc"
          isLoading={isBuying}
          onPressed={() => buy({ isWithPromotion: true })}
        />
      </footer>
    </ChoiceSheet>
  )
}
