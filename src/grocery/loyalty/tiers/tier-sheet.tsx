/*
 * Gives the rank sheets their common frame: it fetches on mount, then shows a spinner, the content
 * or an error page with a retry. The caller supplies the request and a function that renders a
 * successful answer. The heading stays in all three states, but the wide closing button appears
 * only with the content, below the scrolling part.
 */
import { type ReactNode, useEffect } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { useClose } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { LoyaltyErrorPage } from '../loyalty-error-page'

interface TierSheetProps<T> {
  title: string
  /** Said when the answer doesn't come. */
  errorTitle: string
  /**
   * In pixels, without the safe area at the bottom, which is added on top: 460 with an inset of 34
   * makes a sheet of 494.
   */
  height: number
  /**
   * Failures are expected as a Result that isn't ok, which is what leads to the error page.
   */
  fetch: () => Promise<Result<T, HttpFailure | Refusal>>
  children: (answer: T) => ReactNode
}

/** A sheet about the ranks, which is read and closed. */
export function TierSheet<T>({ title, errorTitle, height, fetch, children }: TierSheetProps<T>) {
  const close = useClose()
  const bloc = useOwnBloc(() => new Fetched(fetch))
  // isLoading is tested before the answer, so while it is true the spinner also takes the place of
  // an earlier failure. The test for a missing answer covers the time before the first one.
  const { isLoading, answer } = useBloc(bloc)
  // The void matters: an effect may return only a cleanup function, and load returns a promise.
  useEffect(() => void bloc.load(), [bloc])
  return (
    <section
      className="flex min-h-0 flex-col overflow-hidden rounded-t-8 bg-white pb-[env(safe-area-inset-bottom)]"
      style={{ height: `calc(${height}px + env(safe-area-inset-bottom))` }}
    >
      <SheetHeading title={title} showBottomBorder />
      {isLoading || !answer ? (
        <CentredSpinner />
      ) : answer.ok ? (
        <>
          <div className="min-h-0 grow overflow-y-auto overscroll-contain p-16 leading-20">
            {children(answer.value)}
          </div>
          <div className="shrink-0 border-t border-line px-16 py-8">
            <WideButton label="Đã hiểu" onTap={() => close()} />
          </div>
        </>
      ) : (
        <LoyaltyErrorPage
          image="img_payment_failed"
          title={errorTitle}
          subtitle="Có chút lỗi nhỏ. Thử lại bạn nhé."
          buttonText="Thử lại"
          onTap={() => void bloc.load()}
        />
      )}
    </section>
  )
}
