/*
 * Shows the order page in several stages, and beside it the smaller parts that page is made of.
 * The buttons prepare the sample store and then open a page by order number, while the other
 * entries render components directly from records built here. Those records come in two forms:
 * make is given camelCase members, and read is given snake_case ones. Handlers passed to the parts
 * do nothing, so the page buttons are what leads away from here.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { SuggestNotificationSnackBar } from '@/grocery/base/notifications/suggest-notification'
import { Complaint } from '@/grocery/orders/detail/complaint'
import { NotificationSuggestionSnackBar } from '@/grocery/orders/detail/notification-suggestion-snack-bar'
import { OrderFeedback, OrderRatingInfo, PackageMessage } from '@/grocery/orders/detail/order-detail'
import { PackageMessageSnackBar } from '@/grocery/orders/detail/package-message-snack-bar'
import { RatingInformation } from '@/grocery/orders/detail/rating-information'
import { OrderProduct } from '@/grocery/orders/product/order-product'
import { ProductItem } from '@/grocery/orders/product/product-item'
import { orders, stageOf } from '../../answers/grocery/order-store'
import { addUnpaidOrder, fillOrders } from '../../answers/grocery/sample-orders'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

/**
 * Connects the phone and fills the store before looking anything up, as the search reads the
 * shared orders list. The stage 'unpaid' calls addUnpaidOrder on each tap, whereas other stages
 * reuse what the list holds.
 */
function openOrder(stage: ReturnType<typeof stageOf>): void {
  connectPhone()
  fillOrders()
  // find takes the first order whose computed stage matches, so several delivered orders still
  // open just one. With no match the result is undefined and the tap opens nothing.
  const order = stage === 'unpaid' ? addUnpaidOrder() : orders.find((one) => stageOf(one) === stage)
  if (order) void openPage('ogOrderDetail', { orderNumber: order.number })
}

/**
 * Takes the number straight from addUnpaidOrder, so it needs neither fillOrders nor a search by
 * stage.
 */
function openInvoice(): void {
  connectPhone()
  void openPage('ogIssueInvoice', { orderNumber: addUnpaidOrder().number })
}

const suggestion = SuggestNotificationSnackBar.make({
  text: 'Bật thông báo để biết ngay khi hàng đến điểm nhận.',
  primaryButtonText: 'Bật thông báo',
  secondaryButtonText: 'Để sau',
})

/**
 * The button's value is a route, but onAction below is the empty handler, so this specimen shows
 * the button without following the route.
 */
const packageMessage = PackageMessage.make({
  message: 'Ngày nhận của gói hội viên được đổi trong trang của gói.',
  actionButtons: [{ label: 'Đến gói hội viên', value: '/grelby/goi-hoi-vien', isPrimaryBtn: true }],
})

/**
 * The arrow around emoji matters: map also passes the index, which would otherwise land in emoji's
 * second parameter, where other calls give options such as width and background.
 */
const rating = OrderRatingInfo.make({
  ratingStar: 4,
  ratingStarMessage: 'Hài lòng',
  ratingTime: '12/05/2024',
  ratingDescription: 'Rau tươi, giao đúng giờ.',
  images: ['leafy-green', 'carrot', 'red-apple'].map((name) => emoji(name)),
})

/**
 * One handler shared by each callback the parts require; it takes no arguments and so fits them
 * whatever they pass.
 */
const nothing = () => {}

/**
 * Keys serve as the captions, so they must stay unique. The two products cover different branches:
 * the first has a list price above its price and an incident message, the second costs 0đ and
 * carries a promotion label, a coloured label and a combo. That combo holds two products, with
 * quantities 1 and 2, which is why its title counts 2 rather than 3.
 */
export default {
  'The page of an order': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openOrder('unpaid')}>90 giây để thanh toán, 300 để hủy</SpecimenButton>
      <SpecimenButton onTap={() => openOrder('preparing')}>Đang chuẩn bị</SpecimenButton>
      <SpecimenButton onTap={() => openOrder('delivered')}>Đã nhận</SpecimenButton>
      <SpecimenButton onTap={() => openOrder('cancelled')}>Đã huỷ</SpecimenButton>
      <SpecimenButton onTap={openInvoice}>Hoá đơn điện tử</SpecimenButton>
    </div>
  ),
  Complaint: (
    <Complaint
      order={{
        orderFeedback: OrderFeedback.make({
          title: 'Gửi khiếu nại',
          description: 'Gọi <a href="tel:0240000000">024 0000 000</a> trong 24 giờ.',
        }),
        buttons: [],
      }}
      onOpen={nothing}
    />
  ),
  'ProductItem: an incident, a gift with a label, a combo': (
    <div className="flex flex-col gap-12">
      <ProductItem
        product={OrderProduct.read({
          product_name: 'Rau muống hữu cơ, bó 500 g',
          product_image: emoji('leafy-green'),
          product_price: '15.000đ',
          product_list_price: '18.000đ',
          product_attribute: [{ label: 'Số lượng', value: '2' }],
          message_product_incident: 'Sản phẩm bị thiếu, tiền đã được hoàn',
        })}
      />
      <ProductItem
        product={OrderProduct.read({
          product_name: 'Trứng gà ta',
          product_image: emoji('egg'),
          product_price: '0đ',
          promotion_label: 'Tối đa 1',
          product_attribute: [{ label: 'Số lượng', value: '1' }],
          list_label: [{ text: 'Tươi mỗi ngày', background_color: '#EAF6EE', text_color: '#1C8717' }],
          client_sourcing_info: {
            title: 'Gồm <b>2 sản phẩm</b>',
            products: [
              { product_name: 'Cà rốt', price: '12.000đ', quantity: 1 },
              { product_name: 'Khoai tây', price: '18.000đ', quantity: 2 },
            ],
          },
        })}
      />
    </div>
  ),
  RatingInformation: <RatingInformation rating={rating} />,
  NotificationSuggestionSnackBar: (
    <NotificationSuggestionSnackBar
      suggestion={suggestion}
      onPrimary={nothing}
      onSecondary={nothing}
      onClose={nothing}
    />
  ),
  PackageMessageSnackBar: (
    <PackageMessageSnackBar packageMessage={packageMessage} onClose={nothing} onAction={nothing} />
  ),
}
