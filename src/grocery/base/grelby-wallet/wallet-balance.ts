import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { groceryDataClient } from '../core/grocery-client'

/** Something the buyer should know about the wallet or a transaction: a warning, or else information. */
export const TypeMessage = record({
  type: text(),
  /** HTML. */
  message: text(),
  /** What can be done about it; `value` tells what. */
  action: maybe.one(record({ label: text(), value: text() })),
})
export type TypeMessage = Of<typeof TypeMessage>

/** What is in the wallet. Amounts are shown as the server writes them. */
export const GrelbyWalletInfo = record({
  /** All that is in the wallet: the main balance and that of promotions. */
  amount: text(),
  mainAmount: text('main_amount'),
  labelGrelbyWallet: text('label_grelby_wallet'),
  extraAmount: text('extra_amount'),
  labelExtraGrelbyWallet: text('label_extra_grelby_wallet'),
  /** HTML, what the two balances are. */
  description: text(),
  typeMessage: maybe.one(TypeMessage, 'type_message'),
})
export type GrelbyWalletInfo = Of<typeof GrelbyWalletInfo>

/** The balances alone. */
export const fetchGrelbyWallet = () =>
  groceryDataClient.get('/grelby-wallet/balance', {
    query: { version: 1 },
    as: GrelbyWalletInfo,
  })
