/*
 * Tests `downloadFile` from the call to the stored blob, with answers from a mocked server. Orders
 * and reports pass through the same queue and messages as in the app, and only the last step,
 * `files.write`, is replaced by a map.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { fail, ok } from '../result/result'
import { files } from '../storage/files'
import { downloadFile } from './download-file'

const stored = new Map<string, Blob>()
// The spy reaches only this realm's `files`. It works because without a `Worker` the downloads are
// served here, over a `MessageChannel`.
vi.spyOn(files, 'write').mockImplementation(async (name, content) => {
  stored.set(name, content)
})

const host = 'https://pictures.zorvo.example'

test('nine of twelve downloads run at once; the next begins when one ends', async () => {
  // Each request waits here until the test calls its function, so the length tells how many have
  // begun.
  const ends: (() => void)[] = []
  const { requests } = answerWith(
    http.get(`${host}/*`, async ({ request }) => {
      await new Promise<void>((resolve) => ends.push(resolve))
      return request.url.endsWith('/3') ? new HttpResponse(null, { status: 404 }) : HttpResponse.text('abc')
    }),
  )
  const results = Array.from({ length: 12 }, (_, index) => downloadFile(`${host}/${index}`, `icons/${index}`))
  await vi.waitFor(() => expect(ends).toHaveLength(9))
  // Gives a tenth request time to show up, should the limit not hold.
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(requests).toHaveLength(9)
  ends[0]?.()
  await vi.waitFor(() => expect(ends).toHaveLength(10))

  const failed = fail({ kind: 'status', status: 404, answer: undefined })
  // The last downloads begin only as others end, so their functions come later and one round would
  // miss them. Calling an old one again does nothing.
  const finishing = setInterval(() => {
    for (const end of ends) end()
  })
  expect(await Promise.all(results)).toEqual(
    results.map((_, index) => (index === 3 ? failed : ok(undefined))),
  )
  clearInterval(finishing)
  // Twelve less the one that got 404.
  expect(stored.size).toBe(11)
  expect(await stored.get('icons/11')?.text()).toBe('abc')
})

test('tells the size once, and then what has come since the last time', async () => {
  const chunks = ['abcd', 'ef']
  const body = () =>
    new ReadableStream({
      // The pause makes the chunks arrive in separate reads, and so in separate reports.
      async pull(controller) {
        await new Promise((resolve) => setTimeout(resolve, 5))
        const next = chunks.shift()
        if (next) controller.enqueue(new TextEncoder().encode(next))
        else controller.close()
      },
    })
  answerWith(http.get(`${host}/pack`, () => new HttpResponse(body())))
  const onStart = vi.fn()
  const onProgress = vi.fn()
  expect(await downloadFile(`${host}/pack`, 'pack', { onStart, onProgress })).toEqual(ok(undefined))
  // The stream has no `content-length`, hence -1. The reports carry totals of 4 and 6, which
  // `downloadFile` turns into steps of 4 and 2.
  expect(onStart.mock.calls).toEqual([[-1]])
  expect(onProgress.mock.calls).toEqual([[4], [2]])
})

// Only status 200 with at least one byte counts as a file, so even 206, a part of one, fails.
test.each([
  ['an empty file', () => new HttpResponse(null), { kind: 'empty' }],
  ['another status', () => new HttpResponse('a', { status: 206 }), { kind: 'status', status: 206 }],
  ['a broken line', () => HttpResponse.error(), { kind: 'unreachable' }],
])('%s is a failure and leaves no file', async (_, answer, failure) => {
  answerWith(http.get(`${host}/one`, answer))
  expect(await downloadFile(`${host}/one`, 'one')).toMatchObject({ ok: false, failure })
  expect(stored.has('one')).toBe(false)
})
