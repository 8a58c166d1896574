/*
 * Shows what follows a checkout: the result page for a paid and an unpaid order, two dialogs, and
 * the bank transfer details. The result page goes through the real sequence of ordering and
 * fetching a result, with the code deciding which outcome is asked for. The dialogs and transfer
 * details use records made here.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { SuggestNotificationBottomSheet } from '@/grocery/base/notifications/suggest-notification'
import { CheckoutResultDialogEntity } from '@/grocery/base/orders/checkout-result-entity'
import { fetchCheckoutResult } from '@/grocery/base/orders/fetch-checkout-result'
import { Transfer } from '@/grocery/base/transfer/transfer'
import { TransferInfo } from '@/grocery/base/transfer/transfer-info'
import { showCheckoutResultDialog } from '@/grocery/payment/result/show-checkout-result-dialog'
import { showNotificationSuggestion } from '@/grocery/payment/result/show-notification-suggestion'
import { rootNavigator } from '@/platform/navigation/navigator'
import { sampleCode } from '../../answers/grocery/sample-code'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'
import { orderGoods } from '../../testing/order-goods'

/**
 * Each step needs the one before: the connected phone, then an order number, then the result
 * fetched for that number and code. The buttons pass 200 for paid and 2 for unpaid.
 */
async function openResult(code: number): Promise<void> {
  connectPhone()
  const { orderNumber } = await orderGoods()
  const answer = await fetchCheckoutResult({ orderNumber, code })
  // A result that isn't ok has no value to show, so the tap ends without opening a page.
  if (answer.ok) void openPage('ogCheckoutResult', { checkoutResult: answer.value })
}

/**
 * secondaryButtonText carries a picture here, not a caption; it is made at 640 by 360, a 16:9
 * shape.
 */
const suggestion = SuggestNotificationBottomSheet.make({
  title: 'Bật thông báo',
  subText: 'Zorvo báo bạn ngay khi hàng đến điểm nhận.',
  primaryButtonText: 'Bật thông báo',
  secondaryButtonText: emoji('bell', { width: 640, height: 360, background: '#FEF2F2' }),
})

const leaving = CheckoutResultDialogEntity.make({
  title: 'Đơn hàng chưa được thanh toán',
  message: 'Đơn hàng sẽ bị huỷ sau <b>15 phút</b>.',
  buttons: [
    { label: 'Về trang chủ', action: 'back-to-home' },
    { label: 'Ở lại', action: '' },
  ],
})

/**
 * The account number is shown in groups, so copied_value gives it without spaces or markup: 0123
 * 456 789 is copied as 0123456789. The third item is copyable without a copied_value, covering the
 * case where only the displayed text is given.
 */
const transfer = Transfer.read({
  item_infos: [
    { label: 'Ngân hàng', displayed_value: 'Ngân hàng Sao' },
    {
      label: 'Số tài khoản',
      displayed_value: '<b>0123 456 789</b>',
      copied_value: '0123456789',
      is_copyable: true,
    },
    { label: 'Nội dung', displayed_value: '<b>DH240700101</b>', is_copyable: true },
  ],
  description: 'Ghi đúng nội dung để đơn hàng được xác nhận ngay.',
  qr_account: sampleCode,
})

/**
 * The dialog is handed the root navigator explicitly, while the notification sheet needs only its
 * record.
 */
export default {
  'The page after an order': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openResult(200)}>Đã thanh toán</SpecimenButton>
      <SpecimenButton onTap={() => openResult(2)}>Chưa thanh toán</SpecimenButton>
      <SpecimenButton onTap={() => showNotificationSuggestion(suggestion)}>Bật thông báo</SpecimenButton>
      <SpecimenButton onTap={() => showCheckoutResultDialog(leaving, rootNavigator)}>
        Rời trang
      </SpecimenButton>
    </div>
  ),
  TransferInfo: <TransferInfo transfer={transfer} />,
}
