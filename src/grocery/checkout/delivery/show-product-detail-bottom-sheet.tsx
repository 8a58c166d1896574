import { useState } from 'react'
import { Stepper } from '@/common/ui/input/stepper'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ConfirmationDialog } from '@/common/ui/kit/confirmation-dialog'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { StationSnackBarCubit } from '@/grocery/base/ui/station-snack-bar-cubit'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { ProductDetailContent } from './product-detail-content'
import { ProductImages } from './product-images'

interface ProductDetailOptions {
  productDetail: ProductDetail
  /** Without it nothing is left to order: the buyer is asked twice. */
  isLastProduct: boolean
}

/** Shows a product of the order. Answers with the quantity that is wanted, 0 to remove it; nothing changes without one. */
export const showProductDetailBottomSheet = (options: ProductDetailOptions) =>
  showOGBottomSheet<number>(<ProductDetailBottom {...options} />, {
    isDismissible: false,
    enableDrag: false,
    radius: 0,
    label: options.productDetail.name,
  })

function ProductDetailBottom({ productDetail, isLastProduct }: ProductDetailOptions) {
  const { images, quantity: most, exceededLimitSnackBar: limit } = productDetail
  const [quantity, setQuantity] = useState(productDetail.quantityInCart)
  const snackBar = useOwnBloc(() => new StationSnackBarCubit())
  const limitNotice = useBloc(snackBar)
  const close = useClose<number>()

  const increase = () => {
    if (quantity + 1 > most) return snackBar.show({ type: 'error', ...limit, duration: 2200 })
    snackBar.hide()
    setQuantity(quantity + 1)
  }
  const confirm = async () => {
    if (quantity > 0 || !isLastProduct) return close(quantity)
    const answer = await askToRemoveLast()
    if (answer) close(answer === 'remove' ? 0 : undefined)
  }

  return (
    <section className="relative flex h-dvh min-h-0 flex-col">
      <div className="min-h-0 grow overflow-y-auto overscroll-contain">
        <ProductImages images={images} />
        <ProductDetailContent product={productDetail} quantity={quantity} />
      </div>
      <CloseButton className="absolute top-16 left-16 rounded-full bg-ink/50 p-4 text-white" />
      <footer className="flex shrink-0 items-center justify-between border-t border-line px-16 py-8">
        <Stepper
          value={quantity}
          onStep={(isIncrease) => (isIncrease ? increase() : setQuantity(quantity - 1))}
          size={28}
          testIds={{ minus: 'pd_minus', plus: 'pd_plus' }}
        />
        <div className="w-170">
          <WideButton label={quantity > 0 ? 'Xác nhận' : 'Xoá sản phẩm'} onTap={() => void confirm()} />
        </div>
      </footer>
      {limitNotice.kind !== 'StationSnackBarHideState' && (
        <div className="absolute inset-x-16 bottom-88">
          <NoticeBar {...limitNotice.notice} snackBarStyle="dark" />
        </div>
      )}
    </section>
  )
}

const askToRemoveLast = () =>
  showDialog<'remove' | 'keep'>(<RemoveLast />, {
    overlay: true,
    dismissible: false,
    barrier: 'rgb(0 0 0 / 54%)',
    label: removeTitle,
  })

const removeTitle = 'Bạn muốn xoá sản phẩm này?'

function RemoveLast() {
  const close = useClose<'remove' | 'keep'>()
  return (
    <ConfirmationDialog
      title={removeTitle}
      content="Hoặc bạn có thể giữ lại để thanh toán và tận hưởng mã ưu đãi"
      firstButtonLabel="Giữ lại"
      secondButtonLabel="Xoá"
      onTapFirstButton={() => close('keep')}
      onTapSecondButton={() => close('remove')}
    />
  )
}
