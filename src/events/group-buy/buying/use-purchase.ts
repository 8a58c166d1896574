import { hideKeyboard } from '@/platform/navigation/use-route'
import { useBuyerGate } from '../../base/use-buyer-gate'
import { GroupBuyPage } from '../group-buy-page'
import type { Question } from '../group-records'
import { askFirst } from './ask-first'
import { buyInGroup } from './buy-in-group'

interface Purchase {
  url?: string
  question?: Question | undefined
  quantity: number
}

/**
 * What a tap on a page's button for buying does, for buyers who are signed in. Others get the page anew when they have
 * done so: it may offer them something else.
 */
export function usePurchase(page: GroupBuyPage): (purchase: Purchase) => void {
  const { gate } = useBuyerGate({
    screenName: 'GroupBuy',
    skipsVerification: true,
    onLogin: () => void page.load(),
  })

  async function buy({ url = '', question, quantity }: Purchase): Promise<void> {
    if (question && !(await askFirst(question))) return
    GroupBuyPage.hasBegunPurchase = true
    // The question says nothing of an empty field, which shows 1 behind it.
    const isOutdated = question
      ? await buyInGroup(question.button.url, Math.max(quantity, 1))
      : await buyInGroup(url, quantity)
    if (isOutdated) await page.load()
  }

  return (purchase) => {
    hideKeyboard()
    // Without a wait: a second tap shows again what is awaited.
    gate(() => void buy(purchase))()
  }
}
