import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { RecipientCubit } from './recipient-cubit'

test('whom the buyer picks stays chosen when a look-up ends later', async () => {
  const buyers = [{ buyer_zorvo_id: '1', buyer_name: 'Bố', buyer_phone: '0912345678' }]
  answerWith(http.post('*/list-zorvo-info-by-phone', () => ogAnswer({ results: { buyers } })))
  const recipient = new RecipientCubit()
  const lookUp = recipient.setPhone('0912345678')
  const mother = { userId: '2', name: 'Mẹ', phone: '0912345678' }
  recipient.setKept(mother)
  await lookUp
  expect(recipient.state.selected).toEqual(mother)
})
