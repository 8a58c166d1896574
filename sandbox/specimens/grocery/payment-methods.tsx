/*
 * Shows the payment method page, its sheets and its rows in states that are hard to reach by hand.
 * One total feeds the sample methods, the wallet details and the page, so the amounts agree
 * wherever they appear. The methods are parsed once at load; two are then picked out by payment
 * type, and variants are made by copying with changed members.
 */
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { Topup } from '@/grocery/base/grelby-wallet/topup'
import { TopupRefusal } from '@/grocery/base/grelby-wallet/topup-refusal'
import { openPage } from '@/grocery/base/grocery-pages'
import { PaymentInfo, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { TotalInfo } from '@/grocery/base/orders/total-info'
import { PaymentMethodRow } from '@/grocery/payment/methods/payment-method-row'
import { PaymentMethodVnPay } from '@/grocery/payment/methods/payment-method-vn-pay'
import { suggestVnPay } from '@/grocery/payment/methods/suggest-vn-pay'
import { showSupportTopup } from '@/grocery/payment/wallet/show-support-topup'
import { showWalletDetail } from '@/grocery/payment/wallet/show-wallet-detail'
import { paymentMethods, walletDetail } from '../../answers/grocery/checkout-payments'
import { findGoods } from '../../answers/grocery/goods'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

const total = 264_000
/**
 * map hands read over unbound and adds the index and array as extra arguments, so read has to work
 * without its class as this and ignore what follows the first argument.
 */
const all = paymentMethods({ payment_type: 3, payment_method: 15 }, total).map(PaymentMethodEntity.read)
/**
 * The wallet details are wrapped in their parent member so that they pass through the same reader
 * as a full payment answer. They cover the first three goods found, one of each.
 */
const wallet = PaymentInfo.read({
  detail_payment_grelby_wallet: walletDetail(
    findGoods('a')
      .slice(0, 3)
      .map((good) => ({ good, quantity: 1 })),
    total,
  ),
}).detailPaymentGrelbyWallet
/**
 * Looks up by type, not position, so reordering the sample methods does no harm. Without a match
 * an empty entity stands in, and the specimens below still have a method to render.
 */
const vnPay = all.find(({ paymentType }) => paymentType === 260) ?? PaymentMethodEntity.make()
const grelby = all.find(({ paymentType }) => paymentType === 22) ?? PaymentMethodEntity.make()

/**
 * Props common to the rows. The method is left out on purpose: each row must supply its own, and
 * TypeScript reports one that doesn't.
 */
const tile = {
  merchantToken: '',
  walletDetail: wallet,
  onTap: () => {},
  onTopUp: () => {},
  onReload: () => {},
}

/**
 * Uses the first sample method as the current one and the same wallet as the sheets, so page and
 * specimens can be compared side by side.
 */
function openMethods(): void {
  connectPhone()
  void openPage('ogPaymentMethod', {
    stationCode: 'HN0042',
    regionId: 1,
    tirselInfo: undefined,
    totalInfo: TotalInfo.make({ grandTotal: total }),
    paymentInfo: PaymentInfo.make({ currentPaymentMethod: all[0], detailPaymentGrelbyWallet: wallet }),
  })
}

/**
 * The first two methods are keyed by title, so their titles must differ. The last row copies the
 * third method and overrides it with a disabled state and a message holding a link. In the second
 * VNPay specimen, the bank at place 1, the second of the list, becomes the selected one; both the
 * method and the banks are copied, leaving the shared originals as they were.
 */
export default {
  'The page and its sheets': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={openMethods}>Phương thức</SpecimenButton>
      <SpecimenButton onTap={() => void showWalletDetail(wallet)}>Chi tiết ví</SpecimenButton>
      <SpecimenButton onTap={() => void showSupportTopup(grelby.popupMessageTopups)}>Nạp tiền</SpecimenButton>
      <SpecimenButton
        onTap={() => {
          // Set before the call on each tap, so the suggestion starts from true whatever an
          // earlier showing left in this shared flag.
          groceryShared.isShowVnPaySuggestion.update(true)
          void suggestVnPay(vnPay.popupVnPay, vnPay.vnpayBanks)
        }}
      >
        Gợi ý VNPay
      </SpecimenButton>
    </div>
  ),
  'PaymentMethodRow: chosen, free, out of money, with a link': (
    <div className="-m-16 flex flex-col gap-8 bg-surface p-16">
      {all.slice(0, 2).map((method) => (
        <PaymentMethodRow key={method.paymentTitle} {...tile} method={method} />
      ))}
      <PaymentMethodRow {...tile} method={grelby} />
      <PaymentMethodRow
        {...tile}
        method={PaymentMethodEntity.make({
          ...all[2],
          isDisable: true,
          errorMessage: 'Thẻ đã hết hạn. <a href="https://zorvo.example/tirsel/cards">Cập nhật thẻ</a>',
        })}
      />
    </div>
  ),
  'PaymentMethodVnPay: four banks, disabled': (
    <div className="-m-16 flex flex-col gap-8 bg-surface p-16">
      <PaymentMethodVnPay method={vnPay} banks={vnPay.vnpayBanks} onSelectBank={() => {}} />
      <PaymentMethodVnPay
        method={{ ...vnPay, isDisable: true, errorMessage: 'Đơn hàng chưa đạt giá trị tối thiểu.' }}
        banks={vnPay.vnpayBanks.map((bank, place) => ({ ...bank, isSelected: place === 1 }))}
        onSelectBank={() => {}}
      />
    </div>
  ),
  'No money can be collected': (
    <div className="-m-16 h-120">
      <TopupRefusal
        refusal={Topup.make({
          title: 'Khu vực của bạn chưa hỗ trợ',
          message: 'Gọi <a href="tel:19001000">1900 1000</a> để được hướng dẫn.',
        })}
        onClose={() => {}}
      />
    </div>
  ),
}
