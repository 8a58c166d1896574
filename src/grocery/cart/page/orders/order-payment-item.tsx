/*
 * Draws one unpaid order with its status, the time left, the payment details, some pictures and a
 * button that leads on. The clock runs towards a fixed deadline worked out from when the orders
 * arrived, so drawing the card again does not start it anew. Both the end of the clock and the
 * return from the link call onReload, which leaves fetching to the parent.
 */
import { useEffect, useRef, useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import { HtmlView } from '@/common/ui/media/html-view'
import type { CartOrderPaymentEntity } from '@/grocery/base/cart/cart-records'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { RemainImages } from '@/grocery/base/ui/remain-images'
import { clockParts } from '@/platform/format/time-texts'

interface OrderPaymentItemProps {
  order: CartOrderPaymentEntity
  /** When the server told how much time is left. */
  since: number
  /** The time has run out, or the buyer comes back from the payment. */
  onReload: () => void
}

/** An order that waits for its payment; a tap leads there. */
export function OrderPaymentItem({ order, since, onReload }: OrderPaymentItemProps) {
  // The remaining time is in seconds and since in milliseconds: 90 seconds after 1000000 gives the
  // deadline 1090000. At 0 or below there is no clock, so nothing here calls for a reload when
  // time runs out.
  const { badgeOrderStatus: badge, remainingTime, remainingTimeText, orderPaymentInfo, button } = order
  // The article is relative so that the button's after layer covers exactly this card. The reload
  // waits for goToUrl to finish and does not come if that fails.
  return (
    <article className="relative px-16 pt-16 pb-6">
      <div className="flex items-center">
        <span
          className="flex h-24 shrink-0 items-center rounded-full px-8 text-12 font-bold"
          style={{ background: hexToColor(badge.backgroundColor), color: toTextColor(badge.textColor) }}
        >
          {badge.text}
        </span>
        {remainingTime > 0 && (
          <p className="ml-auto flex min-w-0 items-baseline gap-4 pl-4">
            <span className="truncate">{remainingTimeText}</span>
            <TimeLeft deadline={since + remainingTime * 1000} onEnd={onReload} />
          </p>
        )}
      </div>
      <dl className="mt-2">
        {orderPaymentInfo.map(({ label, value }) => (
          <div key={label} className="flex min-h-22 items-center justify-between gap-8">
            <dt>
              <HtmlView html={label} />
            </dt>
            <dd className="text-right">
              <HtmlView html={value} />
            </dd>
          </div>
        ))}
      </dl>
      <div className="my-8 flex items-center justify-between gap-8">
        <Thumbnails images={order.productImages} />
        {/* The whole card is this button. */}
        <button
          type="button"
          onClick={() => void goToUrl(button.deepLink).then(onReload)}
          className="h-40 max-w-[calc(100%-56px)] shrink-0 truncate rounded-4 bg-line px-16 text-12 font-bold text-body after:absolute after:inset-0 active:brightness-92"
        >
          {button.label}
        </button>
      </div>
    </article>
  )
}

/** Each order counts for itself: one that has run out stops no other. */
function TimeLeft({ deadline, onEnd }: { deadline: number; onEnd: () => void }) {
  // The countdown works in milliseconds, like the deadline, while clockParts takes seconds.
  const seconds = useCountdown(deadline, onEnd) / 1000
  return (
    <span role="timer" className="font-bold text-warning tabular-nums">
      {clockParts(seconds).join(':')}
    </span>
  )
}

/** As many pictures as fit beside the button, three at most. */
function Thumbnails({ images }: { images: readonly string[] }) {
  const place = useRef<HTMLDivElement>(null)
  // Three until the first measurement comes in.
  const [room, setRoom] = useState(3)
  useEffect(() => {
    // Only one element is observed, so the first entry is all there is.
    const observer = new ResizeObserver(([entry]) => {
      const width = entry?.contentRect.width ?? 0
      // Takes 4 off and counts 52 for each picture of 48: a width of 160 gives 3, 108 gives 2, 107
      // gives 1. The bounds keep a width of 0 at one picture and a wide card at three.
      setRoom(Math.min(Math.max(Math.floor((width - 4) / 52), 1), 3))
    })
    if (place.current) observer.observe(place.current)
    // Ends the watching with the component; otherwise the observer could still set the state of
    // one that is gone.
    return () => observer.disconnect()
  }, [])
  // The box grows into the space the button leaves and may shrink below its content, so its width
  // does not hang on the number of pictures. If it did, each new count could change the width and
  // set off another measurement.
  return (
    <div ref={place} className="min-w-0 grow overflow-hidden">
      <RemainImages images={images} maxCount={room} size={48} coverClassName="bg-muted/40" />
    </div>
  )
}
