/*
 * Checks which form `isolateHttp` gives a body, by sending the same one three times under
 * different headers and files and comparing what the mocked server received.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { isolateHttp } from './isolate-http'

const url = 'https://claims.zorvo.example/cases'

test('writes the body in the form that its headers ask for', async () => {
  const { requests } = answerWith(http.post(url, () => HttpResponse.text('lỗi', { status: 500 })))
  const send = (
    headers: Record<string, string>,
    files: { field: string; filename: string; content: Blob }[] = [],
  ) => isolateHttp({ url, method: 'POST', body: { note: 'cà chua', count: 2 }, headers, files })

  // A status of 500 is still an answer, so the result is ok.
  expect(await send({ Authorization: 'token' })).toMatchObject({
    ok: true,
    value: { status: 500, text: 'lỗi' },
  })
  await send({ 'Content-Type': 'application/x-www-form-urlencoded' })
  await send({}, [{ field: 'files', filename: '1.jpg', content: new Blob(['photo']) }])

  // JSON keeps the number 2, while form fields are text and give '2'. In the third request the
  // file alone makes it a multipart form; no header asks for one.
  expect(requests.map(({ body }) => body)).toEqual([
    { note: 'cà chua', count: 2 },
    { note: 'cà chua', count: '2' },
    { note: 'cà chua', count: '2', files: expect.any(File) },
  ])
  expect(requests[0]?.headers).toMatchObject({
    authorization: 'token',
    'content-type': 'application/json; charset=utf-8',
  })
})
