import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { sha256 } from '../crypto/digest'
import { textFromBase64, toBase64 } from '../format/base64'
import { list, strict } from '../json/fields'
import { writeJson } from '../json/json'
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

/*
 * A service that seals bodies and answers with a codec that takes its time, signs by path and body, and tells inside
 * the answer that a session is over.
 */
test('a wing can seal, open, sign, and renew its token around every request', async () => {
  const codec = {
    seal: async (content: string) => ({ sealed: toBase64(content) }),
    open: async (text: string) => textFromBase64(JSON.parse(text).sealed),
  }
  let session = 'old'
  let renewing: Promise<void> | undefined
  const renew = vi.fn(async () => {
    session = 'new'
  })
  const wallet = createClient<Refusal>({
    base: () => 'https://wallet.example',
    headers: () => ({ Authorization: session }),
    open: (answer) => {
      const { error, data } = answer as { error?: string; data: unknown }
      return error ? fail({ kind: 'refused', code: error, message: '', answer }) : ok(data)
    },
    around: async (request, send) => {
      const body = writeJson(request.body)
      const signature = sha256(request.path + body)
      for (let renewals = 0; ; renewals++) {
        const used = session
        const answer = await send({
          ...request,
          body: await codec.seal(body),
          headers: { ...request.headers, signature },
        })
        if (!answer.ok) return answer
        const text = await codec.open(answer.value.text)
        if (!text.includes('jwt expired') || renewals === 2) return ok({ ...answer.value, text })
        if (used === session) {
          renewing ??= renew().finally(() => {
            renewing = undefined
          })
          await renewing
        }
      }
    },
  })

  const { requests } = answerWith(
    http.post('*', async ({ request }) => {
      const { sealed } = (await request.json()) as { sealed: string }
      const isOver = request.headers.get('authorization') === 'old' || request.url.endsWith('/closed')
      const answer = isOver ? { error: 'jwt expired' } : { data: JSON.parse(textFromBase64(sealed)) }
      return HttpResponse.json(await codec.seal(JSON.stringify(answer)))
    }),
  )
  const calls = [1, 2].map((id) => wallet.post('pay', { id }, { as: Item, headers: { udid: 'a' } }))
  expect(await Promise.all(calls)).toEqual([ok({ id: 1 }), ok({ id: 2 })])
  expect(renew).toHaveBeenCalledTimes(1)
  const sent = requests.map(({ headers, body }) => [headers.authorization, headers.signature, body])
  const expected = ['old', 'new'].flatMap((token) =>
    ['{"id":1}', '{"id":2}'].map((body) => [token, sha256(`pay${body}`), { sealed: toBase64(body) }]),
  )
  expect(sent).toHaveLength(4)
  expect(sent).toEqual(expect.arrayContaining(expected))
  expect(requests.every(({ headers }) => headers.udid === 'a')).toBe(true)

  expect(await wallet.post('closed', {})).toMatchObject({ failure: { kind: 'refused', code: 'jwt expired' } })
})
