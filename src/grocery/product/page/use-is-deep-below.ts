import { isOpaque } from '@/platform/navigation/route'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'

/**
 * Whether at least two other pages hide this one. It needn't be laid out then; the one just below the top must be, since
 * a finger may uncover it at any moment.
 */
export function useIsDeepBelow(): boolean {
  const route = useRoute()
  return useBloc(useNavigator(), {
    select: (stack) =>
      stack.includes(route) && stack.slice(stack.indexOf(route) + 1).filter(isOpaque).length > 1,
  })
}
