/*
 * Shows the pages where buyers rate their orders, along with two neighbouring pages, and the parts
 * of those pages drawn from sample answers. A button hands open a function that shows its page;
 * open connects the phone and sets the network before calling it. The sample orders are read into
 * entities at module load and shared by the parts below.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { OrderRatingBar } from '@/grocery/base/ui/order-rating-bar'
import { EmptyRating } from '@/grocery/ratings/mine/empty-rating'
import { HistoryRatingOrderItem, RatingOrderItem } from '@/grocery/ratings/mine/rating-order-item'
import { EmptyRatingEntity, OrderRatingHistory } from '@/grocery/ratings/mine/user-rating-api'
import { OrderInformation } from '@/grocery/ratings/order/order-information'
import { OrderRatingDetail } from '@/grocery/ratings/order/order-rating-api'
import type { RatingPhoto } from '@/grocery/ratings/order/order-rating-cubit'
import { OrderRatingUploadedImageItem } from '@/grocery/ratings/order/order-rating-upload-image'
import { cardOf, formOf, nothingHere, pastRatings } from '../../answers/grocery/ratings'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

/**
 * Takes a function instead of a page name because the pages need different arguments. It is called
 * last, so the page's first requests already meet the chosen network. No service is set to fail
 * here; only the speed varies.
 */
function open(show: () => void, network: 'good' | 'slow' = 'good') {
  connectPhone()
  choose({ network, failing: '', failsOnce: false })
  show()
}

/**
 * A picture made in memory, one green square, so the photo specimens need neither an upload nor a
 * file on disk.
 */
const drawing = new File(
  ['<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"><path fill="#55ba78" d="M0 0h1v1H0z"/></svg>'],
  'rau.svg',
  { type: 'image/svg+xml' },
)
/**
 * The same file is used for each status, so any difference between the three photos comes from the
 * status alone.
 */
const photo = (status: RatingPhoto['status']) => (
  <OrderRatingUploadedImageItem photo={{ file: drawing, status }} onRemove={() => {}} />
)
/**
 * read is handed to map on its own, so it has to work without its class as this, and it also
 * receives the index and the array as further arguments.
 */
const history = pastRatings().map(OrderRatingHistory.read)
/**
 * The same order number is opened by the rating buttons below, so the row and the page show one
 * order.
 */
const waiting = OrderRatingHistory.read(cardOf('240600064'))

/**
 * Two order numbers joined by a comma give OrderInformation a form that covers both. The history
 * row is guarded because pastRatings may be empty, in which case history[0] is undefined and
 * nothing is drawn.
 */
export default {
  Pages: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open(() => void openPage('ogUserRatingPage'))}>
        Đánh giá của tôi
      </SpecimenButton>
      <SpecimenButton onTap={() => open(() => void openPage('ogOrderRating', { orderNumber: '240600064' }))}>
        Đánh giá một đơn
      </SpecimenButton>
      <SpecimenButton
        onTap={() => open(() => void openPage('ogOrderRating', { orderNumber: '240600064', totalStars: 5 }))}
      >
        Đã chọn 5 sao
      </SpecimenButton>
      <SpecimenButton
        onTap={() => open(() => void openPage('ogOrderRating', { orderNumber: '240600064' }), 'slow')}
      >
        Đang tải
      </SpecimenButton>
      <SpecimenButton onTap={() => open(() => void openPage('ogUserQRCode'))}>Mã QR</SpecimenButton>
      <SpecimenButton onTap={() => open(() => void openPage('salesman'))}>Nhân viên chăm sóc</SpecimenButton>
    </div>
  ),
  'OrderRatingBar, none chosen': <OrderRatingBar onRatingChanged={() => {}} />,
  'OrderRatingBar, 3 chosen': <OrderRatingBar rating={3} onRatingChanged={() => {}} />,
  'OrderRatingBar, small': <OrderRatingBar size="small" rating={5} />,
  OrderInformation: <OrderInformation form={OrderRatingDetail.read(formOf('240600064,240600118'))} />,
  'Photos: loading, stored, failed': (
    <div className="flex gap-8">
      {photo('loading')}
      {photo('success')}
      {photo('failure')}
    </div>
  ),
  RatingOrderItem: <RatingOrderItem order={waiting} onRate={() => {}} />,
  HistoryRatingOrderItem: history[0] && <HistoryRatingOrderItem order={history[0]} />,
  EmptyRating: <EmptyRating content={EmptyRatingEntity.read(nothingHere)} />,
}
