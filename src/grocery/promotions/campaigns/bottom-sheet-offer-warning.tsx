/*
 * Asks in a bottom sheet whether the products just chosen should be bought along with the rest.
 * The two buttons close it with 'accept' or 'decline', and that value travels through `close` to
 * whoever awaits `showOfferWarning`. Any other end brings no answer, which a caller must not take
 * for 'decline'.
 */
import { assetAddress } from '@/common/ui/media/picture-address'
import { gender } from '@/grocery/base/core/grocery-shared'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { MainButton } from '@/grocery/base/ui/main-button'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'

/**
 * 'decline' is a choice to leave the products for later, not a wish to stay on the page.
 */
type Answer = 'accept' | 'decline'

/** Asks what becomes of products that aren't in the checkout yet; nothing when the buyer stays. */
export const showOfferWarning = () =>
  showOGBottomSheet<Answer>(<BottomSheetOfferWarning />, { label: 'Mua kèm sản phẩm' })

function BottomSheetOfferWarning() {
  // Has to use the same type as `showOGBottomSheet` above, which hands on what `close` is given.
  const close = useClose<Answer>()
  return (
    <>
      <SheetHeading title="" />
      <GroceryPicture
        url={assetAddress('offer_warning.png', 'grocery')}
        alt=""
        fit="contain"
        className="mx-auto h-186"
      />
      <p className="px-16 py-24 text-center text-16 font-bold text-balance">
        {gender()} có muốn mua kèm các sản phẩm vừa chọn?
      </p>
      <div className="flex gap-8 border-t border-line px-16 py-8">
        <MainButton
          text="Không, mua sau"
          onPressed={() => close('decline')}
          className="flex-auto bg-line px-8! text-14 font-bold text-ink"
        />
        <MainButton
          text="Có, thanh toán ngay!"
          onPressed={() => close('accept')}
          className="flex-auto bg-brand px-8! text-14 font-bold text-white"
        />
      </div>
    </>
  )
}
