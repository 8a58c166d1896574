import { DateTime } from '@/platform/format/date-time'
import {
  BlockItem,
  GeneralInfoItem,
  OrderHistoryStatusItem,
  RefundMessageItem,
  RowItem,
} from '@/utilities/base/orders/order-history-items'

const order = {
  isFlashSale: false,
  transactionTime: DateTime.parse('2024-06-05T09:05:00+07:00'),
  paymentSource: 'Ví Tirsel',
  categoryCode: 'topup',
}

export default {
  'General information, all amounts': (
    <GeneralInfoItem
      {...order}
      promotion="- 5.000đ"
      voucher="- 10.000đ"
      serviceFee="1.000đ"
      discount="- 2.000đ"
    />
  ),
  'General information, nothing off': (
    <GeneralInfoItem {...order} promotion="0đ" voucher="- 0đ" serviceFee="0đ" />
  ),
  Status: (
    <div className="flex gap-8">
      <OrderHistoryStatusItem backgroundColor="#eaf6ee" textColor="#55ba78" status="Thành công" />
      <OrderHistoryStatusItem backgroundColor="#fef2f2" textColor="" status="Thất bại" />
    </div>
  ),
  'Refund with a message': (
    <div className="-m-16 bg-line">
      <RefundMessageItem amount={20000} message="Tiền đã về ví Tirsel của bạn. Cảm ơn bạn đã chờ." />
      <BlockItem className="py-8">
        <RowItem label="Số điện thoại" value="0901 234 567" />
        <RowItem label="Tổng tiền" value="50.000đ" isBold />
      </BlockItem>
    </div>
  ),
}
