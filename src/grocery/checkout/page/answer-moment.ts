import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { CheckoutBloc } from './checkout-bloc'
import type { CheckoutMoment } from './checkout-state'
import { answerEndPromotion, answerError } from './errors/answer-errors'

interface Page {
  checkout: CheckoutBloc
  close: () => void
}

/** Asks the buyer what the checkout can't decide by itself, and does what they say. */
export async function answerMoment(moment: CheckoutMoment, { checkout, close }: Page): Promise<void> {
  switch (moment.kind) {
    case 'EndPromotion':
      return answerEndPromotion(checkout, moment.error)
    case 'CheckoutError':
      return answerError(checkout, moment.error)
    case 'CheckoutEmptied':
      return close()

    case 'RepurchaseRefused': {
      const { errorMessageTitle: title, errorMessageContent: message } = moment.repurchase
      const buttons = { labelPositive: 'Khám phá', labelNegative: 'Bỏ qua' }
      const choice = await showActionDialog({ title, message, ...buttons })
      if (choice === 'positive') await goToUrl(groceryAddresses.WEB_HOME_URL())
      if (choice === 'negative') close()
    }
  }
}
