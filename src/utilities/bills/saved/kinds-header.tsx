/*
 * Shows the kinds of bills as a row of icons, each of which opens the form of its kind. The kinds
 * come from loadBillKinds, which remembers a good answer, so mounting the header again doesn't ask
 * the server again. The surrounding scroll view drives the look through CSS variables: as --shrunk
 * goes from 0 to 1, title and names fade and the icons rise by 48px. At 0.5 they are half faded
 * and 24px higher.
 */
import { useEffect } from 'react'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { router } from '@/platform/navigation/router'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { linkTo } from '../../base/frame/addresses'
import { formPlace } from '../bill-kind'
import { loadBillKinds } from '../providers/bill-providers'

/**
 * All kinds of bills. As the header above the list gets lower, they lose their names and move up to where its title
 * was.
 */
export function KindsHeader({ source }: { source: string }) {
  const kinds = useOwnBloc(() => new Fetched(loadBillKinds))
  const { isLoading, answer } = useBloc(kinds)
  // The void keeps the promise from being returned, since React would take a returned value for
  // the cleanup of the effect.
  useEffect(() => void kinds.load(), [kinds])
  // The source of the visit is handed on as ref, but left out when empty.
  const openForm = (kind: string) => {
    // Analytics count it with the ways to earlier payments.
    logEvent('utilities_order_history', { source: 'from_category', action: 'click' })
    void router.show(linkTo(formPlace(kind, source ? { ref: source } : {})))
  }
  // A good answer wins over the loading state, so kinds once shown stay during another load.
  // Before the first load starts there is neither answer nor loading, and the row is empty; after
  // a failure it offers another try.
  return (
    <section className="relative h-full border-line border-b bg-white text-utility-ink shadow-[0_4px_4px_rgb(0_0_0/calc(12%*var(--shrunk,0)))]">
      <h2 className="border-line border-b px-16 py-12 font-bold text-14 leading-20 opacity-[calc(1-var(--shrunk,0))]">
        Thêm hóa đơn mới
      </h2>
      <div
        className="absolute top-60 left-0 flex w-[calc(100%-2*var(--shrink,0px))] justify-around"
        style={{ transform: 'translateY(calc(-48px * var(--shrunk, 0)))' }}
      >
        {answer?.ok
          ? answer.value.map(({ id, name, icon }) => (
              <BouncingButton
                key={id}
                label={name}
                scaleFactor={0.9}
                onPressed={() => openForm(id)}
                className="min-w-0 grow basis-0"
              >
                <ImageEx url={icon} className="mx-auto size-36" />
                <span className="mt-8 block truncate px-2 text-12 opacity-[calc(1-var(--shrunk,0))]">
                  {name}
                </span>
              </BouncingButton>
            ))
          : isLoading
            ? [0, 1, 2, 3].map((place) => (
                <span key={place} className="flex flex-col items-center gap-8" aria-busy="true">
                  <ShimmerContainer className="size-36 rounded-8" />
                  <ShimmerContainer className="h-8 w-48 rounded-4" />
                </span>
              ))
            : answer && (
                <button type="button" className="p-12 text-14 text-info" onClick={() => void kinds.load()}>
                  Thử lại
                </button>
              )}
      </div>
    </section>
  )
}
