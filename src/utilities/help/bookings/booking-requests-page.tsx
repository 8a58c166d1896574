/*
 * Lists the requests sent for one booking and lets the buyer end them. useSentRequests takes the
 * two calls and the texts of the question, and gives back the list that PagedListView draws as
 * cards. Ending a card goes through requests.close; once isClosed holds for a request, its card
 * gets a copy with the status 'closed', while the request in the list stays as it was fetched.
 */
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { useSentRequests } from '../use-sent-requests'
import { BookingRequestCard } from './booking-request-card'
import { closeBookingRequest, fetchBookingRequests } from './booking-requests-api'

/** What the buyer has asked for with a booking. */
export default function BookingRequestsPage(booking: { category: string; reservationId: string }) {
  const requests = useSentRequests({
    fetch: () => fetchBookingRequests(booking),
    // The id alone doesn't tell which version of the service to call, so the booking's category
    // goes along.
    close: (id) => closeBookingRequest(id, booking.category),
    question: {
      title: 'Xác nhận kết thúc yêu cầu',
      content: 'Yêu cầu sau khi kết thúc sẽ không thể tiếp tục xử lý. Bạn có muốn kết thúc?',
      barrierDismissible: true,
      leftButtonBuilder: { buttonText: 'Hủy' },
      rightButtonBuilder: { buttonText: 'Kết thúc' },
    },
  })
  return (
    <BannerPage title="Các yêu cầu của bạn" leading={<BackButton />}>
      <PagedListView
        list={requests.list}
        empty={<p className="m-auto p-32 text-14 text-body">Hiện tại, không có yêu cầu nào</p>}
        className="p-16"
        label="Yêu cầu"
      >
        {(request) => (
          <BookingRequestCard
            request={requests.isClosed(request) ? { ...request, status: 'closed' } : request}
            onEnd={() => void requests.close(request)}
          />
        )}
      </PagedListView>
    </BannerPage>
  )
}
