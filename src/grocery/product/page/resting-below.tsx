import { Activity, type ReactNode, useDeferredValue } from 'react'
import { isOpaque } from '@/platform/navigation/route'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'

/**
 * Neither lays out nor draws its content anew while at least two other pages hide it. What stands just below the top page
 * stays ready, since a finger may uncover it at any moment.
 */
export function RestingBelow({ children }: { children: ReactNode }) {
  const route = useRoute()
  const above = useBloc(useNavigator(), {
    select: (stack) =>
      stack.includes(route) ? stack.slice(stack.indexOf(route) + 1).filter(isOpaque).length : 0,
  })
  // One page from the top there is time: the page above is just moving out.
  const settled = useDeferredValue(above)
  const isResting = above > 1 || (above === 1 && settled > 1)
  return <Activity mode={isResting ? 'hidden' : 'visible'}>{children}</Activity>
}
