import { isValid } from '@/platform/format/text'
import { obtainPathAfterTarget } from '@/platform/navigation/address'
import { rootNavigator } from '@/platform/navigation/navigator'
import { router } from '@/platform/navigation/router'

/**
 * Opens what the button below a promotion's rules leads to. When the same utilities service is open further down, it
 * is gone back to and opened anew in its place.
 */
export async function handleRuleActionButton(url: string): Promise<void> {
  if (url.trim() === '') {
    rootNavigator.pop()
    return
  }
  const service = obtainPathAfterTarget(url, 'tien-ich') ?? ''
  if (!isValid(service)) return router.show(url)

  rootNavigator.popUntil(({ address = '' }) => obtainPathAfterTarget(address, 'tien-ich') === service)
  const { top, canPop } = rootNavigator
  if (!top || !canPop) return router.show(url)
  const page = await router.pageFor({ url })
  if (page !== undefined) void rootNavigator.replace(top, page, { address: url })
}
