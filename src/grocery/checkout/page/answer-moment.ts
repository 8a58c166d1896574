import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { CheckoutBloc } from './checkout-bloc'
import type { CheckoutMoment } from './checkout-state'
import { answerEndPromotion, answerError } from './errors/answer-errors'
import { processOrder } from './process-order'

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
    case 'OrderSaved':
      return processOrder(checkout, moment.order)
    case 'CheckoutEmptied':
      return close()

    case 'OrderUnknown': {
      const choice = await showActionDialog({
        title: 'Chưa nhận được phản hồi',
        message:
          'Đơn hàng có thể đã được tạo. Bạn kiểm tra danh sách đơn hàng trước khi thanh toán lần nữa nhé.',
        labelNegative: 'Đóng',
        labelPositive: 'Xem đơn hàng',
        barrierDismissible: false,
      })
      if (choice === 'positive') await openPage('ogOrderList')
      return
    }

    case 'RepurchaseRefused': {
      const { errorMessageTitle: title, errorMessageContent: message } = moment.repurchase
      const buttons = { labelPositive: 'Khám phá', labelNegative: 'Bỏ qua' }
      const choice = await showActionDialog({ title, message, ...buttons })
      if (choice === 'positive') await goToUrl(groceryAddresses.WEB_HOME_URL())
      if (choice === 'negative') close()
    }
  }
}
