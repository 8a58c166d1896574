import { useNavigator, useRoute } from '@/platform/navigation/use-route'

/** Says on a page that a promotion holds for fewer units. Silent while something lies above the page. */
export function useOverLimitPromoDialog(): (message: string) => void {
  const navigator = useNavigator()
  const route = useRoute()
  return async (message) => {
    const { showOverLimitPromoDialog } = await import('./show-over-limit-promo-dialog')
    if (navigator.isTop(route)) void showOverLimitPromoDialog(message, navigator)
  }
}
