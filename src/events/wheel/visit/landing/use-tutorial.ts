import { useEffect, useEffectEvent } from 'react'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'

/** Shows how a game is played as soon as it stands there, unless something else lies above it. */
export function useTutorial(show: () => unknown): void {
  const route = useRoute()
  const navigator = useNavigator()
  const begin = useEffectEvent(() => navigator.isTop(route) && void show())
  useEffect(() => after(200, () => begin()), [])
}
