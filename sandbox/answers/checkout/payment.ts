/*
 * Answers the choice of payments and takes in new cards. A card arrives encrypted, is decrypted
 * with the key that the checkout had sent, and turns into a token with its bank. The sandbox
 * doesn't store it: the page sends its added cards with each request for the payments, and they
 * come back among the cards for instalments.
 */
import { cbc } from '@noble/ciphers/aes.js'
import { HttpResponse, http } from 'msw'
import { fromBase64 } from '@/platform/format/base64'
import { parseJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { readList, readMap, readText } from '@/platform/json/readers'
import { installmentBanks, payLater, payments } from './offers'
import { cardKey } from './orders'

/** Reads what the module has encrypted. */
function decrypt(hashData: string): JsonObject {
  // The text's bytes are the key itself: 24 characters give 24 bytes, a length that AES accepts. A
  // text of another length may not work.
  const key = new TextEncoder().encode(cardKey.random_string)
  const clear = cbc(key, new Uint8Array(16)).decrypt(fromBase64(hashData))
  return readMap(parseJson(new TextDecoder().decode(clear)))
}

/** A card that ends in 5454 is saved in another wallet; one of Mr. SAI is refused. */
function cardToken({
  CardNumber,
  CardName,
  IsSave,
  ExpirationMonth,
  ExpirationYear,
}: JsonObject): JsonObject {
  // The order of the checks matters: a card ending in 5454 that is to be saved gets error 5 even
  // under the name SAI. Unsaved, it passes the first check.
  const number = readText(CardNumber)
  if (IsSave && number.endsWith('5454')) return { ErrorCode: 5, ErrorDescription: 'Card is saved' }
  if (CardName === 'SAI') return { ErrorCode: 9, ErrorDescription: 'Ngân hàng từ chối thẻ này' }
  const bank = installmentBanks.find(({ installment_card_bins: [bin = ''] }) => number.startsWith(bin))
  // 4111111111111111 for month 12 of 2030 gives the mask 411111******1111, the id 1111, bank 7 and
  // the date 1230. As numbers, the id and the date lose leading zeros: 01 of 2030 gives 130.
  return {
    ErrorCode: 0,
    CardMask: `${number.slice(0, 6)}******${number.slice(-4)}`,
    CardOneClickID: Number(number.slice(-4)),
    BankId: bank?.bank_id ?? 0,
    ExpireDate: Number(`${readText(ExpirationMonth)}${readText(ExpirationYear).slice(2)}`),
    CardHash: 'sandbox-card-hash',
  }
}

/** A card that was just entered, among those for instalments. */
function savedCard(card: JsonObject): JsonObject {
  // Compared strictly, so bank_id must come back as a number.
  const bank = installmentBanks.find(({ bank_id }) => bank_id === card.bank_id)
  return {
    id: readText(card.card_one_click_id),
    card_id: card.card_one_click_id,
    bank_id: card.bank_id,
    bank_name: bank?.bank_name,
    title: `${bank?.bank_name} •••• ${readText(card.card_mask).slice(-4)}`,
    sub_title: 'Thẻ tín dụng',
    type: 'credit_card',
    card_mask_info: card.card_mask,
    expire_date: card.expire_date,
    bank_installment_terms: bank?.bank_installment_terms,
  }
}

export default [
  http.post<never, JsonObject>(
    'https://checkout-api.*/checkout/get-ecom-payment-details',
    async ({ request }) => {
      const added = readList((await request.json()).list_card_added).map(readMap)
      // Builds a new entry for instalments, so the shared table doesn't gather cards between
      // requests.
      const shown = payments.map((payment) =>
        payment.method === 'installment_payment'
          ? {
              ...payment,
              list_card_partner: [...readList(payment.list_card_partner), ...added.map(savedCard)],
            }
          : payment,
      )
      return HttpResponse.json({
        data: {
          is_linked: true,
          show_payment: shown,
          paylater: payLater,
          token_info: cardKey,
          list_card_added: added,
        },
      })
    },
  ),

  http.post<never, JsonObject>('https://card-token.*/api/card/create-token', async ({ request }) => {
    const { HashData } = await request.json()
    return HttpResponse.json(cardToken(decrypt(readText(HashData))))
  }),

  http.post('https://checkout-api.*/checkout/cod-otp', () => HttpResponse.json({ status: '1', message: '' })),
]
