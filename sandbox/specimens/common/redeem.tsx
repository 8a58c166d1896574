/*
 * Shows the coupon and gift-code views with sample data, exported as a map from a caption to a
 * piece of UI. The sample codes and gifts are parsed once, when the module loads, and the handlers
 * that open sheets share those parsed objects. Tapping a coupon button or applying a code in the
 * marked list goes through redeemPayment.hold, so the held code is state shared between these
 * specimens. The payment confirmation isn't drawn in place: it is pushed as a page on the root
 * navigator.
 */
import { AgreementPrompt } from '@/common/payment/agreement-prompt'
import { GiftCode } from '@/common/redeem/gift-code'
import { showGiftCodeSheet, showPrivateCodeSheet } from '@/common/redeem/offers-sheet'
import { MarketplacePreferentialList, PreferentialList } from '@/common/redeem/preferential-list'
import { RedeemBanner } from '@/common/redeem/redeem-banner'
import { RedeemCode } from '@/common/redeem/redeem-code'
import { showRedeemInputSheet } from '@/common/redeem/redeem-input-sheet'
import { RedeemList } from '@/common/redeem/redeem-list'
import { redeemPayment } from '@/common/redeem/redeem-payment'
import { RedeemPrompt } from '@/common/redeem/redeem-prompt'
import { WideButton } from '@/common/ui/kit/buttons'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Cubit } from '@/platform/state/cubit'
import { sampleCodes } from '../../answers/common/redeem'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

// Runs once as the module loads, after its imports have been evaluated and before any specimen
// here is rendered.
connectPhone()

const codes = sampleCodes.map(RedeemCode.read)
const act = () => {}

/**
 * The gift's own fields are spread last, so they win over the shared due date and description. For
 * types other than 'game' the condition yields false, and spreading false adds nothing, so only
 * the second gift gets a background picture.
 */
const gifts = [
  { title: 'Vé xe', content: 'Giảm 20.000đ cho đơn từ 200.000đ', type: 'voucher', btnText: 'Dùng ngay' },
  { content: 'Một lượt quay may mắn', type: 'game', btnText: 'Chơi ngay', txtColor: '0xFFD5600C' },
  { title: 'Rạp phim', content: 'Vé xem phim 49.000đ', type: 'giftcode', btnText: 'Xem mã' },
].map((gift) =>
  GiftCode.read({
    dueDate: 1_830_000_000,
    description: 'Đưa mã cho nhân viên tại quầy.',
    ...(gift.type === 'game' && {
      bgImage: emoji('wrapped-gift', { background: '#FFF3C4', width: 343, height: 96 }),
    }),
    ...gift,
  }),
)

/**
 * Opens the sheet with the first `count` gifts: 1 gives the bus voucher alone, 3 gives them all,
 * and a larger number would still give three. Each call makes a new Cubit around a sliced copy, so
 * a list emitted by one sheet doesn't carry over to the next opening.
 */
const showGifts = (count: number) =>
  showGiftCodeSheet({
    heading: { title: 'Quà tặng cho bạn', content: 'Cảm ơn bạn đã thanh toán' },
    gifts: new Cubit<readonly GiftCode[]>(gifts.slice(0, count)),
    onApply: act,
  })

/**
 * Pushes a page with the prompt for a payment of 250,000. It neither sets nor clears a held code,
 * so a caller that wants one applied has to hold it first.
 */
function confirm(paymentMethod: string) {
  // The promise of the pushed page is dropped on purpose with void, since nothing here waits for
  // the page to close.
  void rootNavigator.push(
    <div className="size-full bg-surface p-12 pt-60">
      <RedeemPrompt
        category="bus-ticket"
        payment={{ paymentMethod, totalAmount: 250_000 }}
        onCodeChanged={act}
      />
    </div>,
  )
}

export default {
  'RedeemBanner, on the page of a service': <RedeemBanner category="bus-ticket" />,
  'RedeemPrompt, while a payment is confirmed': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => confirm('wallet')}>Confirm</SpecimenButton>
      {['HETLUOT', 'GIAM20K', 'CB_HOAN10'].map((couponCode) => (
        <SpecimenButton
          key={couponCode}
          onTap={() => {
            // Held before the page is pushed, so that the code is already in place when the prompt
            // first renders.
            redeemPayment.hold({ couponCode })
            confirm('wallet')
          }}
        >
          {couponCode}
        </SpecimenButton>
      ))}
    </div>
  ),
  'RedeemList, one of them chosen': (
    <div className="-m-16 h-500">
      <RedeemList codes={codes} onApply={(code) => redeemPayment.hold(code)} onRule={act} markSelected />
    </div>
  ),
  'RedeemList, empty': (
    <div className="-m-16 h-300">
      <RedeemList codes={[]} onApply={act} onRule={act} />
    </div>
  ),
  Sheets: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => showRedeemInputSheet('bus-ticket', 'GIAM20K')}>Type a code</SpecimenButton>
      <SpecimenButton onTap={() => showPrivateCodeSheet(codes, act)}>Private codes</SpecimenButton>
      <SpecimenButton onTap={() => showGifts(1)}>A gift</SpecimenButton>
      <SpecimenButton onTap={() => showGifts(3)}>Gifts</SpecimenButton>
    </div>
  ),
  'PreferentialList, of all services': <PreferentialList className="-m-16 bg-surface" />,
  'PreferentialList, of one service': <PreferentialList category="topup" className="-m-16" />,
  'MarketplacePreferentialList, banners after an order': (
    <MarketplacePreferentialList hasGraySpacing className="-m-16" />
  ),
  AgreementPrompt: (
    <AgreementPrompt category="train">
      {(isAgreed) => <WideButton label="Thanh toán" style={isAgreed ? 'Primary' : 'Disable'} />}
    </AgreementPrompt>
  ),
}
