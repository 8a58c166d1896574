/*
 * Draws an alert with a way back that is there in every case and a way to try again that appears
 * only when `onRetry` is given. The route context decides the shape: a page fills its space, a
 * popup is a rounded box, and a view with no route around it counts as a page.
 */
import { use, useState } from 'react'
import { actionCloseScreen } from '../host/native-methods'
import { RouteContext } from './route-context'

/** Takes the place of a page or popup that couldn't be brought up: with a way on and a way back. */
export function FailedView({ onRetry }: { onRetry?: () => Promise<void> }) {
  const place = use(RouteContext)
  const [isTrying, setIsTrying] = useState(false)
  const isPage = !place || place.route.kind === 'page'

  async function retry() {
    // The button stays disabled until the attempt ends, so a second tap can't start another load
    // beside it.
    setIsTrying(true)
    await onRetry?.()
    setIsTrying(false)
  }

  function leave() {
    // `close` would take even the last route and leave an empty stack, so from the first route the
    // native screen is closed instead.
    if (place && place.navigator.state[0] !== place.route) place.navigator.close(place.route)
    else void actionCloseScreen()
  }

  return (
    <div
      role="alert"
      className={`flex flex-col items-center justify-center gap-24 bg-white p-24 ${isPage ? 'size-full' : 'rounded-8'}`}
    >
      <p className="whitespace-pre-line text-center text-14 text-body">
        {'Không tải được dữ liệu.\nXin vui lòng thử lại'}
      </p>
      <div className="flex gap-12">
        <button type="button" className="h-40 rounded-4 bg-line px-24 text-14 text-body" onClick={leave}>
          {isPage ? 'Quay lại' : 'Đóng'}
        </button>
        {onRetry && (
          <button
            type="button"
            disabled={isTrying}
            className="h-40 rounded-4 bg-brand px-24 text-14 font-bold text-white disabled:opacity-50"
            onClick={() => void retry()}
          >
            Thử lại
          </button>
        )}
      </div>
    </div>
  )
}
