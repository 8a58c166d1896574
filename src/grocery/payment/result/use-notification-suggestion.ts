/*
 * Runs a check when the page mounts and at each resume, and starts a timer if the suggestion is
 * due. Refs hold the fetched words, the running timer's stop and whether the sheet is open, as
 * none of them should cause a render.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import {
  checkTimeCanShowSuggestNotification,
  fetchSuggestNotification,
  needShowSuggestNotification,
  type SuggestNotificationBottomSheet,
  setTimeRemindNotification,
} from '@/grocery/base/notifications/suggest-notification'
import { useLifecycle, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'
import { showNotificationSuggestion } from './show-notification-suggestion'

/** Asks to allow notifications when the buyer has been on the page for three seconds, and not again for a while. */
export function useNotificationSuggestion({ isWanted }: { isWanted: boolean }): void {
  const navigator = useNavigator()
  const route = useRoute()
  const suggestion = useRef<SuggestNotificationBottomSheet>(undefined)
  const isAsking = useRef(false)
  const stop = useRef(() => {})

  const ask = async (words: SuggestNotificationBottomSheet) => {
    // Something else may have come on top during the three seconds.
    if (!navigator.isTop(route)) return
    isAsking.current = true
    await showNotificationSuggestion(words)
    // If the suggestion is still needed after the sheet, the time is noted for the later check
    // against reminderTime.
    if (await needShowSuggestNotification()) await setTimeRemindNotification()
    isAsking.current = false
  }
  const check = async () => {
    stop.current()
    if (!isWanted || isAsking.current || !(await needShowSuggestNotification())) return
    // Fetched words are kept; after a failure the ref stays undefined, so the next resume fetches
    // again.
    suggestion.current ??= await fetchWords()
    const words = suggestion.current
    if (!words?.isShowMessage || !(await checkTimeCanShowSuggestNotification(words.reminderTime))) return
    // Checks from mount and resume can overlap while they wait. Stopping again here leaves one
    // timer at most.
    stop.current()
    // The page may have closed during the waits, when its cleanup has already run and would no
    // longer stop a new timer.
    if (navigator.isOpen(route)) stop.current = after(3000, () => void ask(words))
  }
  const start = useEffectEvent(() => void check())
  useEffect(() => {
    start()
    return () => stop.current()
  }, [])
  useLifecycle({ onResume: () => void check() })
}

async function fetchWords(): Promise<SuggestNotificationBottomSheet | undefined> {
  const answer = await fetchSuggestNotification('checkoutResult')
  return answer.ok ? answer.value.bottomSheet : undefined
}
