/*
 * Opens the pages about ratings and shows their widgets on their own. Buttons lead to the pages
 * through a helper that first sets up the phone and the network, so the pages load under known
 * conditions. The widgets take entities read from the sandbox's answers, the same records in a
 * server's shape, and need no request of their own.
 */
import { goToPage } from '@/grocery/core/og-router'
import { EmptyRatingWidget } from '@/grocery/ratings/mine/empty-rating-widget'
import {
  HistoryRatingOrderItemWidget,
  RatingOrderItemWidget,
} from '@/grocery/ratings/mine/rating-order-item-widget'
import { EmptyRatingEntity, OrderRatingHistoryEntity } from '@/grocery/ratings/mine/user-rating-api'
import { OrderRatingDetailEntity } from '@/grocery/ratings/order/order-rating-api'
import type { RatingPhoto } from '@/grocery/ratings/order/order-rating-cubit'
import { WidgetOrderInformation } from '@/grocery/ratings/order/widget-order-information'
import { WidgetOrderRatingUploadedImageItem } from '@/grocery/ratings/order/widget-order-rating-upload-image'
import { WidgetOrderRatingBarV2 } from '@/grocery/shared/kit/widget-order-rating-bar-v2'
import { cardOf, formOf, nothingHere, pastRatings } from '../answers/grocery/ratings'
import { choose } from '../choices'
import { connectPhone } from '../connect-phone'
import { SpecimenButton } from '../specimen-button'

/**
 * The setup must come before the page is shown, as the page may ask for data as soon as it opens.
 * Setting every choice each time also clears what an earlier button left: after the slow example,
 * the next one is back on a good network with nothing failing.
 */
function open(show: () => void, network: 'good' | 'slow' = 'good') {
  connectPhone()
  choose({ network, failing: '', failsOnce: false })
  show()
}

/**
 * A one-colour square drawn as text, so no picture file is needed. The type has to be given,
 * because a File made from strings has an empty one by default.
 */
const drawing = new File(
  ['<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"><path fill="#55ba78" d="M0 0h1v1H0z"/></svg>'],
  'rau.svg',
  { type: 'image/svg+xml' },
)
/**
 * The same file serves each status, so only the status changes between the three photos.
 */
const photo = (status: RatingPhoto['status']) => (
  <WidgetOrderRatingUploadedImageItem photo={{ file: drawing, status }} onRemove={() => {}} />
)
/**
 * The reader is handed over bare, so it is called without its class as "this" and also receives
 * the index and the array; it has to work regardless of them.
 */
const history = pastRatings().map(OrderRatingHistoryEntity.read)
/**
 * This is the same order number that the buttons below open for rating.
 */
const waiting = OrderRatingHistoryEntity.read(cardOf('240600064'))

/**
 * The order form takes several numbers joined by a comma, here two. The history example is guarded
 * because an empty list has no first item, and the entry then draws nothing instead of passing
 * undefined to the widget.
 */
export default {
  Pages: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open(() => void goToPage('ogUserRatingPage'))}>
        Đánh giá của tôi
      </SpecimenButton>
      <SpecimenButton onTap={() => open(() => void goToPage('ogOrderRating', { orderNumber: '240600064' }))}>
        Đánh giá một đơn
      </SpecimenButton>
      <SpecimenButton
        onTap={() => open(() => void goToPage('ogOrderRating', { orderNumber: '240600064', totalStars: 5 }))}
      >
        Đã chọn 5 sao
      </SpecimenButton>
      <SpecimenButton
        onTap={() => open(() => void goToPage('ogOrderRating', { orderNumber: '240600064' }), 'slow')}
      >
        Đang tải
      </SpecimenButton>
      <SpecimenButton onTap={() => open(() => void goToPage('ogUserQRCode'))}>Mã QR</SpecimenButton>
      <SpecimenButton onTap={() => open(() => void goToPage('salesman'))}>Nhân viên chăm sóc</SpecimenButton>
    </div>
  ),
  'WidgetOrderRatingBarV2, none chosen': <WidgetOrderRatingBarV2 onRatingChanged={() => {}} />,
  'WidgetOrderRatingBarV2, 3 chosen': <WidgetOrderRatingBarV2 rating={3} onRatingChanged={() => {}} />,
  'WidgetOrderRatingBarV2, small': <WidgetOrderRatingBarV2 size="small" rating={5} />,
  WidgetOrderInformation: (
    <WidgetOrderInformation form={OrderRatingDetailEntity.read(formOf('240600064,240600118'))} />
  ),
  'Photos: loading, stored, failed': (
    <div className="flex gap-8">
      {photo('loading')}
      {photo('success')}
      {photo('failure')}
    </div>
  ),
  RatingOrderItemWidget: <RatingOrderItemWidget order={waiting} onRate={() => {}} />,
  HistoryRatingOrderItemWidget: history[0] && <HistoryRatingOrderItemWidget order={history[0]} />,
  EmptyRatingWidget: <EmptyRatingWidget content={EmptyRatingEntity.read(nothingHere)} />,
}
