import { useEffect, useEffectEvent, useRef } from 'react'
import { isOpaque } from '@/platform/navigation/route'
import { appInFront, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'

/** Hears that the buyer has come back to the page from another one or another app, where things may have changed. */
export function useReturn(onReturn: () => void): void {
  const route = useRoute()
  const isOnTop = useBloc(useNavigator(), { select: (routes) => routes.findLast(isOpaque) === route })
  const isInFront = useBloc(appInFront)
  const isSeen = isOnTop && isInFront
  const wasAway = useRef(false)
  const tell = useEffectEvent(onReturn)
  useEffect(() => {
    if (isSeen && wasAway.current) tell()
    wasAway.current = !isSeen
  }, [isSeen])
}
