import { Cubit } from '@/platform/state/cubit'
import { useMaybeProvided } from '@/platform/state/provide'
import { Signal } from '@/platform/state/signal'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { EventPage, type EventPageState, emptyPage } from './event-page'

/** The page that a block stands on; nothing where blocks are shown elsewhere. */
export const useEventPage = (): EventPage | undefined => useMaybeProvided(EventPage)

/** What a block needs of its page's state: it is drawn again only when this changes. */
export function useEventPageState<V>(select: (state: EventPageState) => V): V {
  const page: Cubit<EventPageState> = useEventPage() ?? noPage
  return useBloc(page, { select })
}

/** The buyer has loaded the page anew, and the block fetches its own content again. */
export function useReload(reload: () => void): void {
  useSignal(useEventPage()?.reloaded ?? never, reload)
}

const noPage = new Cubit(emptyPage)
const never = new Signal()
