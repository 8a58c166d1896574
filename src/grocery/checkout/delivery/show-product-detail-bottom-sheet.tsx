import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { ConfirmationDialog } from '@/common/ui/kit/confirmation-dialog'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { StationSnackBarCubit } from '@/grocery/base/ui/station-snack-bar-cubit'
import type { ProductDetailEntity } from '@/grocery/product/page/product-detail-entity'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { ProductDetailContent } from './product-detail-content'
import { ProductImages } from './product-images'

interface ProductDetailOptions {
  productDetail: ProductDetailEntity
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
      <button
        type="button"
        aria-label="Đóng"
        onClick={() => close()}
        className="absolute top-16 left-16 flex size-32 items-center justify-center rounded-full bg-ink/50"
      >
        <ZVResourceImage image="icon24_close" width={20} height={20} iconColor="white" />
      </button>
      <footer className="flex shrink-0 items-center justify-between border-t border-line px-16 py-8">
        <ProductDetailBottomSheetStepper
          quantity={quantity}
          onDecrease={() => setQuantity(quantity - 1)}
          onIncrease={increase}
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

interface ProductDetailBottomSheetStepperProps {
  quantity: number
  onDecrease: () => void
  onIncrease: () => void
}

const ProductDetailBottomSheetStepper = ({
  quantity,
  onDecrease,
  onIncrease,
}: ProductDetailBottomSheetStepperProps) => (
  <div className="flex items-center gap-4">
    <button
      type="button"
      aria-label="Giảm số lượng"
      data-testid="pd_minus"
      disabled={quantity <= 0}
      onClick={onDecrease}
      className={`${stepButton} bg-line text-ink disabled:bg-surface disabled:text-faint`}
    >
      <ZVResourceImage image="icon16_reduce" width={16} height={16} iconColor="currentColor" />
    </button>
    <output className="flex h-28 min-w-40 items-center justify-center rounded-4 border border-line-strong px-4 font-bold">
      {quantity}
    </output>
    <button
      type="button"
      aria-label="Tăng số lượng"
      data-testid="pd_plus"
      onClick={onIncrease}
      className={`${stepButton} bg-line text-ink`}
    >
      <ZVResourceImage image="icon16_plus" width={16} height={16} iconColor="currentColor" />
    </button>
  </div>
)

const stepButton = 'relative flex size-28 items-center justify-center rounded-4 after:absolute after:-inset-8'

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
