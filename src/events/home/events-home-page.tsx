/*
 * Shows the current events as a scrolling list of banners and opens an event's page when its
 * banner is tapped. The page owns one PagedList, which fetches through fetchEvents and feeds the
 * list view. The network watcher refreshes that same list, so what it reloads appears in the view
 * that is already there.
 */
import { useEffect } from 'react'
import { Domain } from '@/common/services/domain'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { AppBar } from '@/common/ui/frame/app-bar'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { NetworkAware } from '@/platform/device/network-aware'
import { router } from '@/platform/navigation/router'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { type EventSummary, fetchEvents } from './events-api'

/** The events that are on. */
export default function EventsHomePage() {
  useEffect(() => trackingScreen('EventHome'), [])
  const events = useOwnBloc(
    () =>
      new PagedList({
        fetch: fetchEvents,
        itemsOf: (events) => events,
        // One answer holds the whole list, so no second page is ever asked for.
        hasMore: () => false,
        idOf: ({ key }) => key,
      }),
  )
  return (
    <main className="relative flex size-full flex-col bg-surface">
      <AppBar title="Sự kiện" />
      <div className="min-h-0 grow">
        <PagedListView
          list={events}
          label="Sự kiện"
          empty={<p className="p-40 text-center text-14 text-muted">Hiện chưa có sự kiện nào.</p>}
        >
          {(event) => <EventBanner event={event} />}
        </PagedListView>
      </div>
      <NetworkAware reload={() => void events.refresh()} />
    </main>
  )
}

/**
 * The key is encoded because it becomes one path segment: "a b" turns into "su-kien/a%20b", and a
 * slash inside a key cannot start another segment.
 */
const EventBanner = ({ event: { key, title, banner } }: { event: EventSummary }) => (
  <button
    type="button"
    onClick={() => void router.show(`${Domain.WEB_URL()}su-kien/${encodeURIComponent(key)}`)}
    className="mx-16 mt-16 block w-[calc(100%-32px)] overflow-hidden rounded-8 bg-white text-left active:brightness-95"
  >
    <ImageEx url={banner} fit="cover" className="aspect-[2.5] w-full" />
    <span className="block truncate p-12 font-medium text-14 text-ink">{title}</span>
  </button>
)
