/*
 * Lists the buyer's help requests and lets them cancel one. The page wraps the list in the check
 * for a linked buyer, and `useSentRequests` joins the two service calls with the question asked
 * before closing. Its `isClosed` and `close` then feed the cards, so a cancelled request changes
 * its look without a new fetch.
 */
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { openPage } from '../../base/utility-pages'
import { useSentRequests } from '../use-sent-requests'
import { HelpRequestCard } from './help-request-card'
import { closeHelpRequest, fetchHelpRequests } from './help-requests-api'

/**
 * Given to both frames below, so the heading is the same whichever of them draws it.
 */
const title = 'Quản lý yêu cầu'

/** What the buyer has asked the help centre for. */
export default function HelpRequestsPage() {
  return (
    <LinkedBuyerPage title={title}>
      <BannerPage title={title} leading={<BackButton />}>
        <HelpRequests />
      </BannerPage>
    </LinkedBuyerPage>
  )
}

function HelpRequests() {
  // `close` on the result is not `closeHelpRequest` itself: it first asks this question, and calls
  // the service only if the right button, 'Đồng ý', is chosen.
  const requests = useSentRequests({
    fetch: fetchHelpRequests,
    close: closeHelpRequest,
    question: {
      title: 'Xác nhận Huỷ yêu cầu',
      content: 'Yêu cầu sau khi huỷ sẽ không thể tiếp tục xử lý. Bạn có muốn huỷ?',
      leftButtonBuilder: { buttonText: 'Không' },
      rightButtonBuilder: { buttonText: 'Đồng ý' },
    },
  })
  return (
    <PagedListView list={requests.list} empty={<NoRequests />} className="px-16 py-10" label="Yêu cầu">
      {(request) => (
        <HelpRequestCard
          request={request}
          isCancelled={requests.isClosed(request)}
          onCancel={() => void requests.close(request)}
        />
      )}
    </PagedListView>
  )
}

/**
 * Opens the form with neither order nor article, so the request goes out under the category 'all'.
 */
const NoRequests = () => (
  <div className="flex grow flex-col items-center justify-center gap-12 px-32 text-center">
    <ImageEx url="assets/faq/ic_faq_empty.svg" width={60} height={60} />
    <h2 className="font-bold text-16 text-ink">Bạn chưa có yêu cầu nào</h2>
    <p className="text-14 text-body">
      Bạn có yêu cầu cần trợ giúp? Xin vui lòng liên hệ với chúng tôi để được giải đáp thắc mắc.
    </p>
    <MediumButton label="Gửi yêu cầu trợ giúp" onTap={() => void openPage('requestHelp')} />
  </div>
)
