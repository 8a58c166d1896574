/*
 * Runs openBaseModel through a client against mocked answers, then reads failures with
 * baseFailureText. Data with at least one key makes a success even under status 500; without it
 * the answer fails.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { createClient } from '@/platform/http/client'
import { baseFailureText, openBaseModel } from './account-envelope'

const client = createClient({
  base: () => 'https://account.zorvo.example',
  // Lets every status through, so that the 500 above its data can reach openBaseModel.
  accepts: () => true,
  open: openBaseModel,
})
const genericText = 'Đã có lỗi xảy ra. Vui lòng thử lại'

test('data counts whatever the status says', async () => {
  answerWith(http.get('*', () => HttpResponse.json({ status: 0, data: { policy: 'a' } }, { status: 500 })))
  expect(await client.get('policies')).toEqual({ ok: true, value: { policy: 'a' } })
})

// Only the first row brings a message, so only it keeps the server's words.
test.each([
  ['{"status":0,"message":"Hết lượt gửi mã","data":{}}', 'Hết lượt gửi mã'],
  ['{"status":0}', genericText],
  ['{"data":[1]}', genericText],
  ['[1]', genericText],
  ['<html>', genericText],
  ['', genericText],
])('the answer %s is a failure', async (body, text) => {
  answerWith(http.get('*', () => HttpResponse.text(body)))
  const answer = await client.get('policies')
  if (answer.ok) throw new Error('The failure passed as success')
  expect(baseFailureText(answer.failure)).toBe(text)
})
