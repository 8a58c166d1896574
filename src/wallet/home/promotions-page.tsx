/*
 * Lists the promotion codes on a page of their own, or a message with a retry when they can't be
 * fetched. The codes come in a single answer, which is fitted to the paged list that the wallet's
 * other lists use: the answer is the items, and no page follows it.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { PageFrame } from '../base/kit/page-frame'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { fetchPromotions } from '../base/promotions'

/** The codes that the buyer can use when paying with the wallet. */
export default function PromotionsPage() {
  const promotions = useOwnBloc(
    () =>
      new PagedList({
        // The page number is ignored, as one call brings everything.
        fetch: async () => tellIfSessionOver(await fetchPromotions()),
        itemsOf: (all) => all,
        // Must stay false while `fetch` ignores the page: true would bring the same codes once
        // more.
        hasMore: () => false,
      }),
  )
  return (
    <PageFrame title="Khuyến mãi" isStill>
      <PagedListView
        list={promotions}
        label="Khuyến mãi"
        empty={<p className="p-32 text-center text-14 text-muted">Chưa có mã khuyến mãi</p>}
        failed={(retry) => (
          <ErrorLoadingPage
            message={'Có lỗi xảy ra khi lấy danh sách khuyến mãi\nvui lòng thử lại sau'}
            onRetry={retry}
          />
        )}
      >
        {({ code, subtitle }) => (
          <article className="mx-16 border-line border-b py-16">
            <h2 className="text-14 font-medium">{code ? `Nhập mã ${code}` : 'Thông tin khuyến mãi'}</h2>
            <p className="mt-4 text-13 text-muted">{subtitle}</p>
          </article>
        )}
      </PagedListView>
    </PageFrame>
  )
}
