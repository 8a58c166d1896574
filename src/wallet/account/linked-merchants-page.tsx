/*
 * Shows the merchants linked to the wallet in a paged list, though they arrive in a single answer.
 * The list fetches through `tellIfSessionOver`, and its rows are drawn under a heading that
 * belongs to the first row, so an empty list shows the `empty` text without it.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { PageFrame } from '../base/kit/page-frame'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { fetchLinkedMerchants, type LinkedMerchant } from './account-api'

/** The shops and services that can use the wallet. */
export default function LinkedMerchantsPage() {
  const merchants = useOwnBloc(
    () =>
      new PagedList({
        fetch: async () => tellIfSessionOver(await fetchLinkedMerchants()),
        itemsOf: (all) => all,
        // The first answer is the whole list, so there is no further page to ask for.
        hasMore: () => false,
      }),
  )
  return (
    <PageFrame title="Liên kết ví" isStill>
      <PagedListView
        list={merchants}
        label="Hệ thống liên kết"
        empty={
          <p className="p-32 text-center text-14 text-muted">
            Bạn chưa liên kết ví điện tử Tirsel với hệ thống nào
          </p>
        }
      >
        {(merchant, index) => (
          <>
            {index === 0 && (
              <p className="px-16 py-12 text-14 font-medium">
                Danh sách các hệ thống đang liên kết với Ví Tirsel của bạn
              </p>
            )}
            <MerchantRow {...merchant} />
          </>
        )}
      </PagedListView>
    </PageFrame>
  )
}

/**
 * The service may leave out either field, and its line is then blank. The time is shown as it
 * came, without parsing.
 */
const MerchantRow = ({ merchantName, updatedAt }: LinkedMerchant) => (
  <article className="mx-16 border-line border-b py-12">
    <h2 className="text-14 font-medium">{merchantName}</h2>
    <p className="mt-4 text-12 text-muted">{updatedAt}</p>
  </article>
)
