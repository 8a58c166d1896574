import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { list, strict } from '../json/fields'
import { record } from '../json/record'
import { fail, ok } from '../result/result'
import { createClient, type Refusal } from './client'

const Item = record({ id: strict.int() })
let token = ''
const client = createClient<Refusal>({
  base: () => 'https://api.example/v1/',
  headers: async () => ({ Authorization: token }),
  open: (answer) => {
    const { data, error } = answer as { data: unknown; error?: string }
    return error === undefined ? ok(data) : fail({ kind: 'refused', code: error, message: '', answer })
  },
})
const answering = (body: string, status = 200) =>
  answerWith(http.all('*', () => new HttpResponse(body, { status })))

test('reads what the envelope holds', async () => {
  const { requests } = answering('{"data":[{"id":1}]}')
  expect(await client.get('items', { as: list(Item), query: { page: 2 } })).toEqual(ok([{ id: 1 }]))
  expect(await client.delete('items', { body: { ids: [1] } })).toEqual(ok([{ id: 1 }]))
  expect(requests.map(({ method, url, body }) => [method, url, body])).toEqual([
    ['GET', 'https://api.example/v1/items?page=2', undefined],
    ['DELETE', 'https://api.example/v1/items', { ids: [1] }],
  ])
})

test('every call sends the headers of its own moment', async () => {
  const { requests } = answering('{"data":1}')
  token = 'first'
  const calls = [client.get('a'), client.put('b', {}, { headers: { Authorization: 'own', Other: 'x' } })]
  token = 'second'
  calls.push(client.post('c'))
  token = ''
  calls.push(client.get('d'))
  await Promise.all(calls)
  const sent = requests.map(({ url, headers }) => [url.at(-1), headers.authorization, headers.other])
  expect(sent.sort()).toEqual([
    ['a', 'first', undefined],
    ['b', 'own', 'x'],
    ['c', 'second', undefined],
    ['d', undefined, undefined],
  ])
})

test.each([
  ['{"error":"12","data":{"left":5}}', 200, { kind: 'refused', code: '12', answer: { data: { left: 5 } } }],
  ['{"message":"Hết hàng"}', 409, { kind: 'status', status: 409, answer: { message: 'Hết hàng' } }],
  ['<html>', 502, { kind: 'status', status: 502, answer: '<html>' }],
  ['', 200, { kind: 'empty' }],
  ['<html>', 200, { kind: 'unreadable' }],
  ['null', 200, { kind: 'unreadable' }],
  ['{"data":{"id":"1"}}', 200, { kind: 'unreadable', error: expect.objectContaining({ path: 'id' }) }],
])('the answer %j with status %d is a failure', async (body, status, failure) => {
  answering(body, status)
  expect(await client.get('x', { as: Item })).toMatchObject({ ok: false, failure })
})
