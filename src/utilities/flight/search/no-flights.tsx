/*
 * Draws what stands in the list's place when there are no flights to show: a message with possible
 * ways on, or grey shapes while an answer is awaited. Both parts are plain views; the parent
 * chooses between them and supplies what the buttons do.
 */
import { BigButton } from '@/common/ui/kit/buttons'
import { FadeScaleIn } from '@/common/ui/kit/fade-scale-in'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

interface NoFlightsProps {
  /**
   * Changes the text only; the buttons depend on the two callbacks.
   */
  hasFailed: boolean
  /**
   * The buttons come as a pair: with just one of the two callbacks given, neither is shown.
   */
  onRetry?: () => void
  onChange?: () => void
}

/** Stands in place of the flights, with what can be done about it. */
export const NoFlights = ({ hasFailed, onRetry, onChange }: NoFlightsProps) => (
  <FadeScaleIn duration={200}>
    <div className="mx-16 mt-48 flex flex-col items-center rounded-4 bg-white p-24 text-center text-14 text-utility-ink">
      <svg viewBox="0 0 24 24" className="size-96 text-line-strong" fill="currentColor" aria-hidden="true">
        <path d="M2.500 19h19v2h-19zM22.070 9.640c-.21-.8-1.040-1.280-1.840-1.060L14.920 10l-6.900-6.430-1.930.51 4.140 7.170-4.970 1.330-1.970-1.540-1.450.39 2.590 4.490 16.570-4.440c.81-.23 1.280-1.050 1.070-1.840z" />
      </svg>
      <p role="status" className="mt-16">
        {hasFailed ? 'Không tải được chuyến bay. Xin vui lòng thử lại.' : 'Không tìm thấy chuyến bay nào'}
      </p>
      {onRetry && onChange && (
        <div className="mt-24 flex w-full gap-12">
          <BigButton style="Secondary" label="Thử lại" onTap={onRetry} className="flex-1" />
          <BigButton label="Thay đổi hành trình" onTap={onChange} className="flex-1" />
        </div>
      )}
    </div>
  </FadeScaleIn>
)

/**
 * Four cards of fixed size hold the place of the flights. Their number and order never change, so
 * the place serves as key.
 */
export const WaitingFlights = () => (
  <div aria-busy="true" className="flex flex-col gap-12 p-12">
    {[0, 1, 2, 3].map((place) => (
      <div key={place} className="rounded-4 bg-white p-12">
        <div className="flex justify-between">
          <ShimmerContainer className="h-20 w-120 rounded-6" />
          <ShimmerContainer className="h-20 w-80 rounded-6" />
        </div>
        <div className="mt-24 flex justify-between">
          <ShimmerContainer className="h-36 w-160 rounded-6" />
          <ShimmerContainer className="h-36 w-100 rounded-6" />
        </div>
      </div>
    ))}
  </div>
)
