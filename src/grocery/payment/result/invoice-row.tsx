/*
 * Draws an invoice's label and value: the label toggles a bubble with an explanation, and the
 * value opens the invoice's link. One flag tells whether the bubble is open. While it is,
 * listeners on the window close it at a press or a scroll elsewhere, and the page's pause closes
 * it too.
 */
import { useEffect, useRef, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { OrderPaymentInfo } from '@/grocery/base/orders/checkout-result-entity'
import { useLifecycle } from '@/platform/navigation/use-route'

/** The way to an invoice, with a bubble that explains it until the buyer does anything else. */
export function InvoiceRow({ invoice }: { invoice: OrderPaymentInfo['invoice'] }) {
  const { label, value, tooltipText, deeplink } = invoice
  const [isExplained, setIsExplained] = useState(false)
  const row = useRef<HTMLDivElement>(null)
  useLifecycle({ onPause: () => setIsExplained(false) })
  useEffect(() => {
    // A closed bubble needs no listeners, so the window carries them only while there is something
    // to hide.
    if (!isExplained) return
    const hide = ({ target }: Event) => {
      // Presses inside the row are left to its buttons. If a press on the label hid the bubble
      // here, the click that follows would toggle it from closed to open, and the label could
      // never close it.
      const isOwn = target instanceof Node && row.current?.contains(target)
      if (!isOwn) setIsExplained(false)
    }
    // Scroll events of inner elements don't bubble up to the window, so only the capture phase
    // shows them here.
    for (const kind of leaving) addEventListener(kind, hide, { capture: true, passive: true })
    return () => {
      // The capture flag must match the one given on adding, or the listener stays; passive plays
      // no part in the match.
      for (const kind of leaving) removeEventListener(kind, hide, { capture: true })
    }
  }, [isExplained])

  return (
    <div className="relative flex items-center justify-between gap-12">
      <div ref={row}>
        <button
          type="button"
          aria-expanded={isExplained}
          onClick={() => setIsExplained(!isExplained)}
          className="relative flex items-center gap-4 text-body after:absolute after:-inset-12"
        >
          {label}
          <span className="relative flex">
            <ZVResourceImage image="icon16_info" alt="Giải thích" width={16} height={16} />
            {isExplained && (
              <span className="absolute bottom-full left-2 mb-2 border-6 border-b-0 border-transparent border-t-ink" />
            )}
          </span>
        </button>
        {isExplained && (
          <button
            type="button"
            onClick={() => setIsExplained(false)}
            className="absolute bottom-full left-0 z-1 mb-8 max-w-260 transition-opacity duration-100 starting:opacity-0 rounded-4 bg-ink px-8 py-4 text-left text-white"
          >
            <HtmlView html={tooltipText} />
          </button>
        )}
      </div>
      <button type="button" onClick={() => void goToUrl(deeplink)} className="min-w-0 text-right">
        <HtmlView html={value} />
      </button>
    </div>
  )
}

const leaving = ['pointerdown', 'scroll'] as const
