/*
 * Checks the shell client against a mocked network: how it builds addresses and bodies, and that
 * it leaves judging an answer to the caller.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { createShellClient, formFields } from './shell-client'

const client = createShellClient({ base: () => 'https://shop.example/api/' })

// Status 500 still gives `ok: true`, because the client accepts every status.
test('an answer of any status counts, as the service tells its failures inside', async () => {
  answerWith(http.get('*', () => HttpResponse.json({ status: 0, message: 'Đã hết hạn' }, { status: 500 })))
  expect(await client.get('v1/items')).toEqual({ ok: true, value: { status: 0, message: 'Đã hết hạn' } })
})

test('sends queries, forms and JSON to the paths of the host', async () => {
  const { requests } = answerWith(http.all('*', () => HttpResponse.json(1)))
  // `null` is sent as the text "null", while `undefined` is dropped.
  await client.get('v1/items', { query: formFields({ page: 1, keyword: null, sort: undefined }) })
  await client.post('/v1/items', formFields({ ids: [1, 2], q: 'bánh mì' }))
  await client.post('v1/items', { ids: [1, 2] })
  // An empty path keeps the given base whole, query included.
  await client.get('', { base: 'https://other.example/list?tab=2' })

  // The base's own "/api/" is gone from the addresses, since only its origin is used before a
  // path.
  expect(requests.map(({ method, url, body }) => ({ method, url, body }))).toEqual([
    { method: 'GET', url: 'https://shop.example/v1/items?page=1&keyword=null', body: undefined },
    { method: 'POST', url: 'https://shop.example/v1/items', body: { ids: '[1, 2]', q: 'bánh mì' } },
    { method: 'POST', url: 'https://shop.example/v1/items', body: { ids: [1, 2] } },
    { method: 'GET', url: 'https://other.example/list?tab=2', body: undefined },
  ])
})
