import { ListedOrder } from '@/common/payment/order-history'
import { DateTime } from '@/platform/format/date-time'
import { Cards } from '@/utilities/base/orders/card-meta-data'
import { RefundInfo } from '@/utilities/base/orders/order-history-detail'
import {
  BlockItem,
  GeneralInfoItem,
  OrderHistoryStatusItem,
  RefundMessageItem,
  RowItem,
} from '@/utilities/base/orders/order-history-items'
import { BoughtCard } from '@/utilities/orders/cards/bought-card'
import { FaultNotice } from '@/utilities/orders/detail/fault-notice'
import { NoOrders } from '@/utilities/orders/list/no-orders'
import { OrderRow } from '@/utilities/orders/list/order-row'
import { emoji } from '../../pictures'

const order = {
  isFlashSale: false,
  transactionTime: DateTime.parse('2024-06-05T09:05:00+07:00'),
  paymentSource: 'Ví Tirsel',
  categoryCode: 'topup',
}

const card = Cards.make({ pin: '512345678901', serial: '10009876541', price: 100_000 })
const nothing = () => {}
const cardActions = { picture: emoji('mobile-phone'), onMark: nothing, onSend: nothing, onTopUp: nothing }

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
  'An order in the list': (
    <div className="-m-16 bg-line p-16">
      <OrderRow
        order={ListedOrder.make({
          id: 'OH1',
          paymentId: '700000001',
          productName: 'Hà Nội → Hải Phòng',
          createdAt: order.transactionTime,
          amount: '250.000đ',
          status: 'Thành công',
          color: '#55ba78',
          background: '#eaf6ee',
        })}
      />
      <OrderRow order={ListedOrder.make({ id: 'OH2' })} />
    </div>
  ),
  'No orders': <NoOrders />,
  'What went wrong': (
    <FaultNotice
      refund={RefundInfo.make({
        errorMessage: 'Hóa đơn đã được thanh toán ở nơi khác.',
        howTo: 'https://help.zorvo.example/vi/articles/115002',
      })}
    />
  ),
  'Cards, one of them used': (
    <ul className="-m-16 bg-line p-16">
      <BoughtCard card={card} {...cardActions} />
      <BoughtCard card={{ ...card, isUsed: true }} {...cardActions} />
    </ul>
  ),
}
