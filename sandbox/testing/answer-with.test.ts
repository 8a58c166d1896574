import { HttpResponse, http } from 'msw'
import { expect, test, vi } from 'vitest'
import { request } from '@/platform/http/request'
import { answerWith } from './answer-with'

const originalFetch = globalThis.fetch
const base = 'https://api.zorvo.example'

test('answers, and tells what was sent', async () => {
  const { requests, add } = answerWith(
    http.get(`${base}/cart/:id`, ({ params }) => HttpResponse.json(params)),
  )
  expect(await request({ base, path: 'cart/7' })).toMatchObject({
    value: { status: 200, text: '{"id":"7"}' },
  })

  add(http.post(`${base}/cart`, () => new HttpResponse(null, { status: 503 })))
  const form = new FormData()
  form.append('photo', new Blob(['x']), 'a.png')
  form.append('note', 'một')
  form.append('note', 'hai')
  const bodies = [{ qty: 2 }, new URLSearchParams({ note: 'cà chua' }), form, undefined]
  for (const body of bodies) {
    const answer = await request({ base, path: 'cart', method: 'POST', body, headers: { Token: 'abc' } })
    expect(answer).toMatchObject({ value: { status: 503 } })
  }

  expect(requests.map(({ method, url }) => `${method} ${url}`)).toEqual([
    `GET ${base}/cart/7`,
    ...Array(4).fill(`POST ${base}/cart`),
  ])
  expect(requests[1]?.headers).toMatchObject({ token: 'abc' })
  expect(requests.slice(1).map(({ body }) => body)).toEqual([
    { qty: 2 },
    { note: 'cà chua' },
    { photo: expect.any(File), note: ['một', 'hai'] },
    undefined,
  ])
})

test('what nobody answers fails as without a network', async () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  answerWith()
  expect(await request({ base, path: 'nowhere' })).toMatchObject({ failure: { kind: 'unreachable' } })
  expect(told).toHaveBeenCalledWith(`Nobody answers GET ${base}/nowhere`)
  told.mockRestore()
})

test('with fake clocks, an answer that never comes runs into the time-out', async () => {
  vi.useFakeTimers()
  answerWith(
    http.get(`${base}/now`, () => HttpResponse.text('ok')),
    http.get(`${base}/never`, () => new Promise<never>(() => {})),
  )
  expect(await request({ base, path: 'now' })).toMatchObject({ value: { text: 'ok' } })
  const answer = request({ base, path: 'never', timeout: 1000 })
  await vi.advanceTimersByTimeAsync(1000)
  expect(await answer).toMatchObject({ failure: { kind: 'timeout' } })
  vi.useRealTimers()
})

test('after a test, requests go out again', () => {
  expect(globalThis.fetch).toBe(originalFetch)
})
