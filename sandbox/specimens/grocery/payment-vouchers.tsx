/*
 * Shows the voucher sheets and the cards and form they contain. The sheets open on a checkout made
 * at the tap, so their vouchers come from the sample answers; the cards are variants of a single
 * voucher record, copied with a few members replaced. The handlers of the code form do nothing, so
 * it shows its two states without submitting.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { VoucherInfo } from '@/grocery/base/orders/voucher-records'
import { RemovedProductIds } from '@/grocery/base/vouchers/removed-product-ids'
import { Voucher } from '@/grocery/base/vouchers/voucher'
import { VoucherCardBrief } from '@/grocery/base/vouchers/voucher-card-brief'
import { VoucherCardFull } from '@/grocery/payment/vouchers/voucher-card-full'
import { VoucherCodeForm } from '@/grocery/payment/vouchers/voucher-code-form'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'
import { checkOutGoods } from '../../testing/order-goods'

/**
 * The default {} lets it be called without arguments. For the case without vouchers, the checkout
 * is copied with an empty voucherInfo, leaving the original untouched. Each opening gets its own
 * RemovedProductIds, so removals don't carry over to the next.
 */
async function openVouchers({ isWithout = false } = {}): Promise<void> {
  connectPhone()
  const checkout = await checkOutGoods()
  const checkoutInfo = isWithout ? { ...checkout, voucherInfo: VoucherInfo.make() } : checkout
  void openPage('VoucherPage', { checkoutInfo, removedProductIds: new RemovedProductIds() })
}

/**
 * Checks out with a fixed payment method and the code TUOI20, because both pages are about a
 * voucher that has been applied.
 */
async function openDetail(page: 'VoucherDetailPage' | 'VoucherRedeemPage'): Promise<void> {
  connectPhone()
  const { voucherInfo } = await checkOutGoods({ paymentType: 3, paymentMethod: 15 }, 'TUOI20')
  // Optional chaining turns a checkout without voucher info into undefined here and for the
  // detail, and the guard below then returns without opening anything. The guard asks for both
  // values even for the page that uses only the voucher.
  const voucher = voucherInfo?.vouchersAvailable.find(({ isSelected }) => isSelected)
  const detail = voucherInfo?.promotionVoucher.voucherApplyDetail
  if (!voucher || !detail) return
  // Comparing page narrows its type to one name in each branch, which lets openPage check the
  // matching arguments: one page takes the voucher alone, the other also the detail.
  if (page === 'VoucherDetailPage') void openPage(page, { voucher })
  else void openPage(page, { voucher, detail })
}

/**
 * The base of the cards below. They spread it first and their changes after it; the other way
 * round, the base values would win.
 */
const voucher = Voucher.make({
  voucherCode: 'TUOI20',
  voucherType: 'zorvo_og',
  voucherName: 'Giảm 20.000đ cho đơn từ 100.000đ',
  labelButton: 'Dùng mã',
  labelEndDate: 'HSD:',
  valueEndDate: '<b>31/12</b>',
})
/**
 * An overlay, not a complete voucher: it has the message and its action but no code or name, so it
 * must be spread over the base.
 */
const warned = {
  ...{ typeMessage: 'warning', voucherMessage: 'Mã chỉ dùng khi trả bằng <b>Ví Tirsel</b>.' },
  voucherErrorAction: [{ label: 'Đổi phương thức', action: '' }],
}

/**
 * Arrows around openVouchers keep anything the button passes from being taken as its options. The
 * applied card changes isSelected and labelButton together, as the two describe one state. In the
 * second group, typeMessage runs through 'warning', 'info' and 'error', and only the error card is
 * disabled.
 */
export default {
  'The sheets': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openVouchers()}>Mã ưu đãi</SpecimenButton>
      <SpecimenButton onTap={() => openVouchers({ isWithout: true })}>Không có mã</SpecimenButton>
      <SpecimenButton onTap={() => openDetail('VoucherDetailPage')}>Chi tiết mã</SpecimenButton>
      <SpecimenButton onTap={() => openDetail('VoucherRedeemPage')}>Giảm giá từng món</SpecimenButton>
    </div>
  ),
  'VoucherCardFull: free, best, applied': (
    <div className="flex flex-col gap-16">
      <VoucherCardFull voucher={voucher} />
      <VoucherCardFull voucher={{ ...voucher, labelBestVoucher: 'Tốt nhất' }} />
      <VoucherCardFull voucher={{ ...voucher, isSelected: true, labelButton: 'Để sau' }} />
    </div>
  ),
  'VoucherCardFull: needs another payment, an unreadable colour, can’t be used': (
    <div className="flex flex-col gap-16">
      <VoucherCardFull voucher={{ ...voucher, ...warned, isSelected: true }} />
      <VoucherCardFull
        voucher={{
          ...voucher,
          voucherType: 'cashback_og',
          voucherTextColor: 'red',
          typeMessage: 'info',
          voucherMessage: 'Hoàn tiền sau khi nhận hàng.',
        }}
      />
      <VoucherCardFull
        voucher={{
          ...voucher,
          typeMessage: 'error',
          voucherMessage: 'Mua thêm <b>40.000đ</b> để dùng mã này.',
        }}
        isDisable
      />
    </div>
  ),
  VoucherCardBrief: <VoucherCardBrief voucher={voucher} />,
  'VoucherCodeForm: empty, refused': (
    <div className="-mx-16 flex flex-col gap-16">
      <VoucherCodeForm error="" onCleared={() => {}} onSubmit={() => {}} />
      <VoucherCodeForm error="Mã đã hết hạn sử dụng." onCleared={() => {}} onSubmit={() => {}} />
    </div>
  ),
}
