import { useState } from 'react'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { FallAnimation } from '@/grocery/base/effects/fall-animation'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import type { Theme } from '../theme'
import type { HomeScroll } from './home-scroll'

/** The season's small pictures fall over the page until the buyer has come to the feed or leaves. */
export function HomeFallAnimation({ theme, scroll }: { theme: Theme; scroll: HomeScroll }) {
  const [hasLeft, setHasLeft] = useState(false)
  useSignal(pubSub.homeFocusLost, () => setHasLeft(true))
  const hasReachedFeed = useBloc(scroll.hasReachedFeed)
  return (
    <div className="pointer-events-none absolute inset-0 z-4">
      <FallAnimation images={theme.petals} isStopped={hasLeft || hasReachedFeed} />
    </div>
  )
}
