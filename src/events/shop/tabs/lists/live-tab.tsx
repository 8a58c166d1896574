/*
 * Shows the shop's live streams as a grid of cards, fetched page by page through a PagedList that
 * the tab's refresh reloads. Each card derives its label from the status numbers as this tab's
 * service counts them, and shows either a start time or the viewers. A tap first tracks the stream
 * and then opens its link, marked as coming from the shop.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { DateTime } from '@/platform/format/date-time'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { PagedList } from '@/platform/state/paged-list'
import { useProvided } from '@/platform/state/provide'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { handOver } from '../../base/hand-over'
import { Shop } from '../../base/shop'
import type { ShopBlockOf } from '../../base/shop-blocks'
import { fetchLiveStreams, type LiveStream } from '../../base/shop-products'
import { fromShop, trackStream } from '../live/live-link'
import { LiveStatus, statusInTab } from '../live/live-status'
import { useTabRefresh } from '../refreshable-tab'
import { LiveCardSketches } from '../sketches'
import { NoItems } from './no-items'
import { TabList } from './tab-list'

/** All of the shop's live streams. */
export function LiveTab({ block: { url, query } }: { block: ShopBlockOf<'zor_live_list'> }) {
  const list = useOwnBloc(
    () =>
      new PagedList({
        fetch: (page) => fetchLiveStreams({ url, query, parameters: { page, limit } }),
        itemsOf: (streams: readonly LiveStream[]) => streams,
        // The answer is a bare array, so its length alone tells: six streams lead to another
        // request, five end the list. If the last page happens to be full, one more request finds
        // out.
        hasMore: ({ length }) => length >= limit,
        idOf: ({ id }) => id,
      }),
  )
  useTabRefresh(async () => (await list.refresh()).ok)
  return (
    <div className="px-8 py-16">
      <TabList
        list={list}
        loading={<LiveCardSketches />}
        coming={<LiveCardSketches />}
        empty={<NoItems picture="live_streaming">Không có video Lumvra nào.</NoItems>}
        end={
          <p className="flex items-center gap-10 py-20 text-14 text-[#686868] before:h-1 before:grow before:bg-line-strong after:h-1 after:grow after:bg-line-strong">
            Bạn đã đến cuối danh sách
          </p>
        }
      >
        {(stream) => <LiveCard stream={stream} />}
      </TabList>
    </div>
  )
}

function LiveCard({ stream }: { stream: LiveStream }) {
  const shop = useProvided(Shop)
  const { title, image, status, startTime, views, hearts, link } = stream
  const open = () => {
    // Tracked even if the link below turns out to be unusable; trackStream itself skips a blank
    // id.
    trackStream(shop, stream)
    // Empty for a blank or unparseable link, and then the tap opens nothing. A link that already
    // names its origin stays as it is.
    const address = fromShop(link)
    if (address) void actionDeepLinkZorvo(address)
  }
  // Status 6 is what statusInTab calls upcoming, so the two must change together. startTime is in
  // seconds and becomes milliseconds here. Any other status, or a missing time, leaves start
  // undefined, and LiveStatus then shows the viewers if there are any.
  const start =
    status === 6 && startTime !== undefined ? new DateTime(startTime * 1000).format('H:mm, dd/MM') : undefined
  return (
    <button
      type="button"
      onClick={() => handOver(open)}
      className="flex aspect-[175/257] w-full flex-col overflow-hidden rounded-6 bg-white text-left active:opacity-50"
    >
      <span className="relative block aspect-[175/221] w-full">
        <ImageEx url={image} fit="cover" fadeIn={450} className="absolute inset-0 size-full bg-line" />
        <span className="absolute inset-0 flex flex-col justify-between bg-linear-to-t from-[#000000a2] to-transparent to-40% p-8 text-white">
          <LiveStatus status={statusInTab(stream)} start={start} views={views} />
          <span className="flex items-center justify-end gap-4 text-12">
            <Heart />
            <span className="sr-only">lượt thích</span>
            {hearts}
          </span>
        </span>
      </span>
      <span className="m-auto w-full truncate px-8 text-14 text-body">{title}</span>
    </button>
  )
}

const Heart = () => (
  <svg viewBox="0 0 24 24" className="size-14" fill="currentColor" aria-hidden="true">
    <path d="M12 21S3 15 3 8.5a5 5 0 0 1 9-3 5 5 0 0 1 9 3C21 15 12 21 12 21z" />
  </svg>
)

/**
 * Sent with each request and compared in hasMore; a server that gave fewer than asked would end
 * the list early.
 */
const limit = 6
