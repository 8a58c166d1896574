/*
 * Opens an event page for the current buyer and chooses between loading, failure, a missing event
 * and the content. The outer component counts changes of buyer and uses the count as a key, so
 * each change discards the EventPage with its state and builds another. The inner one owns that
 * EventPage, lets useVisit start it, and provides it to the blocks below.
 */
import { useState } from 'react'
import { buyerChanged } from '@/common/session/buyer'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BigButton } from '@/common/ui/kit/buttons'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { EventPage, type EventPageOptions } from '../base/page/event-page'
import { EventPageLoading } from '../base/ui/event-page-loading'
import { EventContent } from './event-content'
import { useVisit } from './use-visit'

/** A page that marketing has composed of blocks. Another buyer gets a new one: its blocks know what this one has saved. */
export default function EventDetailPage({ layout, answer, ...options }: EventPageOptions) {
  const [buyer, setBuyer] = useState(0)
  useSignal(buyerChanged, () => setBuyer((count) => count + 1))
  // Only the first buyer may use the layout and answer that came with the opening, as they were
  // obtained for that buyer. From count 1 on they are left out.
  return <BuyersPage key={buyer} {...options} {...(buyer === 0 && { layout, answer })} />
}

function BuyersPage(options: EventPageOptions) {
  const page = useOwnBloc(() => new EventPage(options))
  const { content, hasFailed } = useBloc(page)
  useVisit(page)

  // A failure fills the screen only while there is no content; once blocks are there, they stay,
  // and useVisit reports a failed reload with a toast.
  if (!content) {
    return (
      <main className="relative size-full bg-white">
        {hasFailed ? <ErrorLoadingPage onRetry={() => void page.reload()} /> : <EventPageLoading />}
        <PlainBackButton />
      </main>
    )
  }
  // Content without blocks counts as an event that doesn't exist, which differs from a failed
  // load: no retry is offered.
  if (content.blocks.length === 0) return <NoPage />
  return (
    <Provide blocs={[page]}>
      <EventContent page={page} content={content} />
    </Provide>
  )
}

function NoPage() {
  const goBack = useBackOrExit()
  return (
    <main className="flex size-full flex-col items-center justify-center gap-24 bg-white p-16 text-14 text-body">
      <h1>Sự kiện không tồn tại!</h1>
      <BigButton label="Trở về" onTap={goBack} />
    </main>
  )
}

const PlainBackButton = () => (
  <div className="absolute top-0 left-0 pt-[env(safe-area-inset-top)] text-body">
    <BackButton />
  </div>
)
