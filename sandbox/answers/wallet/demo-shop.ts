/*
 * Answers for a shop that pays with the wallet: one linked card, and transactions made from the
 * order in the request. Nothing is stored, so the same order gives the same transaction id. The
 * request for linked cards shares its path with the wallet's own handler, which lets it through if
 * it has no AccountId.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { icon } from '../../pictures'
import { walletAnswer } from './core'
import { transactionData } from './sample-order'

/** The buyer's linked cards, and orders of the demo shop. Cards ask for their code, all else for one by SMS. */
export default [
  http.post('*/api/mobile/link/get-token-v2', () =>
    walletAnswer({
      ErrorCode: 0,
      CardOneClicks: [
        {
          PaymentMethod: 2,
          BankId: 70,
          BankName: 'Visa',
          BankImage: icon('credit-card', { color: '#0058DA', width: 72 }),
          IsLinked: 1,
          IsWallet: 0,
          CardOneClickId: 9001,
          CardMask: '411111******1111',
        },
      ],
    }),
  ),
  http.post('*/api/v2/checkout/set-transaction', async ({ request }) => {
    const { OrderInfo, PaymentInfo } = (await request.json()) as Record<string, JsonObject>
    // This answer has no envelope with an error, so the wallet's helper isn't used. Order A7
    // becomes transaction TA7. Payment method 2 gets the ConfirmationType 6, any other 1.
    return HttpResponse.json({
      ErrorCode: 0,
      TransactionId: `T${OrderInfo?.OrderCode}`,
      TransactionData: transactionData({
        OrderCode: OrderInfo?.OrderCode,
        TotalAmount: OrderInfo?.TotalAmount,
        PaymentMethod: PaymentInfo?.PaymentMethod,
        ConfirmationType: PaymentInfo?.PaymentMethod === 2 ? 6 : 1,
      }),
    })
  }),
]
