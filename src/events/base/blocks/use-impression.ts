import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'
import { useEventPage, useEventPageState } from '../page/use-event-page'

interface ImpressionOptions {
  /** How much of the element has to be seen, from 0 to 1; any part of it when absent. */
  share?: number
  isEnabled?: boolean
}

/**
 * Tells analytics when an element of an event page is first seen. Each event with the same parameters goes out once for
 * each time that the page has been loaded; the page's name is added.
 */
export function useImpression(
  element: RefObject<Element | null>,
  event: string,
  parameters: Readonly<Record<string, unknown>>,
  { share = 0, isEnabled = true }: ImpressionOptions = {},
): void {
  const page = useEventPage()
  const loads = useEventPageState((state) => state.loads)
  const [isSeen, setIsSeen] = useState(false)
  useVisibleShare(element, (seen) => setIsSeen(seen > 0 && seen >= share), {
    isEnabled: isEnabled && page !== undefined,
  })
  const send = useEffectEvent(() => page?.trackOnce(event, { event_name: page.eventKey, ...parameters }))
  useEffect(() => {
    // What is seen while the page still shows what the device had kept is told after the server's answer.
    if (isSeen && loads > 0) send()
  }, [isSeen, loads])
}
