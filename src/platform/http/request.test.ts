/*
 * Exercises request and download against real HTTP servers on the loopback address, so that
 * headers, encodings and broken connections pass through the real fetch. A test hands serve a
 * handler that writes the answer, or echoes what arrived as JSON, and then compares the result's
 * value or failure kind. Ports where nobody listens stand for a missing server, and a stubbed
 * navigator for an offline phone.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, onTestFinished, test, vi } from 'vitest'
import { download } from './download'
import { request } from './request'

/** A server for one test. */
async function serve(answer: (response: ServerResponse, request: IncomingMessage, body: string) => void) {
  const server = createServer(async (request, response) => {
    const chunks: Buffer[] = []
    for await (const chunk of request) chunks.push(chunk)
    answer(response, request, Buffer.concat(chunks).toString())
  })
  // Port 0 lets the system pick a free one, which can be read only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  onTestFinished(() => {
    // Some handlers never end their answer, and close alone would leave those connections open.
    server.closeAllConnections()
    server.close()
  })
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

// The second row quotes its charset, which decoderFor has to accept; the third names one that
// TextDecoder refuses, so the fallback to UTF-8 is used.
test.each([
  ['application/json', 'Phở bò', 'utf8', 'Phở bò'],
  ['text/plain; charset="ISO-8859-1"', 'café', 'latin1', 'café'],
  ['text/plain; charset=unheard-of', 'Phở', 'utf8', 'Phở'],
] as const)('reads %s', async (type, sent, encoding, text) => {
  const base = await serve((response) => {
    // A status of 500 still gives an ok result, as request leaves judging the status to its
    // caller.
    response.writeHead(500, { 'content-type': type })
    // One byte at a time: letters arrive in pieces.
    for (const byte of Buffer.from(sent, encoding)) response.write(Buffer.of(byte))
    response.end()
  })
  expect(await request({ base, path: '' })).toMatchObject({ ok: true, value: { status: 500, text } })
})

test('sends bodies under their own type, whatever the common headers say', async () => {
  const base = await serve((response, { method, headers }, body) =>
    response.end(JSON.stringify([method, headers['content-type'], body])),
  )
  const send = async (body: unknown, type?: string) => {
    const answer = await request({ base, path: '', method: 'POST', body, headers: { 'Content-Type': type } })
    // A failed call comes back whole, so that a mismatch shows its failure kind.
    return answer.ok ? JSON.parse(answer.value.text) : answer
  }
  const json = 'application/json'
  const photo = new FormData()
  photo.append('file', new Blob(['x'], { type: 'image/png' }), 'a.png')

  // The id makes writeJson leave JSON.stringify for its exact writer; as a plain number it would
  // lose its last digits.
  expect(await send({ a: undefined, id: 12345678901234567890n })).toEqual([
    'POST',
    'application/json; charset=utf-8',
    '{"a":null,"id":12345678901234567890}',
  ])
  expect(await send([1], json)).toEqual(['POST', json, '[1]'])
  // Text counts as ready to send; written as JSON once more it would arrive in quotes.
  expect(await send('{}', json)).toEqual(['POST', json, '{}'])
  const formType = 'application/x-www-form-urlencoded;charset=UTF-8'
  expect(await send(new URLSearchParams({ q: 'cà' }), json)).toEqual(['POST', formType, 'q=c%C3%A0'])
  expect(await send(new Blob(['x'], { type: 'image/png' }), json)).toEqual(['POST', 'image/png', 'x'])
  const [, type, parts] = await send(photo, json)
  // The boundary differs from request to request and must come from fetch, so the caller's type
  // has to give way.
  expect(type).toMatch(/^multipart\/form-data; ?boundary=/)
  expect(parts).toContain('filename="a.png"')
})

test('sends headers that a browser can send', async () => {
  const base = await serve((response, { headers }) => response.end(JSON.stringify(headers)))
  // Names that differ only in case are one header, and the later value wins. Encoding the carrier
  // also keeps its line break from starting a header of its own.
  const headers = {
    authorization: 'old',
    Authorization: 'Bearer a b',
    carrier: 'Tân Sơn\nX: 1',
    udid: '',
    'User-Agent': 'me',
    'x-none': undefined,
  }
  const answer = await request({ base, path: '', headers })
  const sent = JSON.parse(answer.ok ? answer.value.text : '{}')
  expect(sent).toMatchObject({ authorization: 'Bearer a b', carrier: encodeURIComponent(headers.carrier) })
  expect(sent).not.toHaveProperty('udid')
  expect(sent['user-agent']).not.toBe('me')
})

test('waits for the connection and for each further part, not for the whole', async () => {
  const base = await serve(async (response, { url }) => {
    // Four parts, 100 ms apart, take about 400 ms: longer than the timeout of 300, yet no single
    // wait reaches it. The stuck answer falls silent after its last part and runs into it.
    for (let part = 0; part < 4; part++) {
      response.write(`${part}`)
      await pause(100)
    }
    if (url === '/slow') response.end()
  })
  expect(await request({ base, path: 'slow', timeout: 300 })).toMatchObject({ value: { text: '0123' } })
  expect(await request({ base, path: 'stuck', timeout: 300 })).toEqual({
    ok: false,
    failure: { kind: 'timeout' },
  })
})

test('what couldn’t leave the phone is told apart from what the server may have got', async () => {
  const ask = () => request({ base: 'http://127.0.0.1:1', path: '' })
  expect(await ask()).toEqual({ ok: false, failure: { kind: 'unreachable' } })
  vi.stubGlobal('navigator', { onLine: false })
  // Left in place, the stub would add hasLeft to the unreachable failure that the redirect test
  // below compares exactly.
  onTestFinished(() => void vi.unstubAllGlobals())
  expect(await ask()).toEqual({ ok: false, failure: { kind: 'unreachable', hasLeft: false } })
})

test('tells an answer that breaks off, a missing server and a cancelled call apart', async () => {
  const base = await serve((response, { url }) => {
    // Promises 100 bytes but sends 8, then cuts the connection once they are written, so that
    // reading the body fails.
    if (url === '/broken') response.writeHead(200, { 'content-length': 100 })
    response.write('{"half":', () => url === '/broken' && response.destroy())
  })
  const kindOf = async (answer: ReturnType<typeof request>) => {
    const result = await answer
    return result.ok ? result.value.text : result.failure.kind
  }
  expect(await kindOf(request({ base, path: 'broken' }))).toBe('unreachable')
  expect(await kindOf(request({ base: 'http://127.0.0.1:1', path: '' }))).toBe('unreachable')

  const control = new AbortController()
  const { signal } = control
  const call = kindOf(request({ base, path: 'endless', signal }))
  setTimeout(() => control.abort(), 50)
  expect(await call).toBe('cancelled')
  // A signal that was aborted earlier fires no further event, so exchange has to check it before
  // it sends.
  expect(await kindOf(request({ base, path: 'endless', signal }))).toBe('cancelled')
})

test('a request that cannot be made is a fault, not a missing network', async () => {
  // The method defaults to GET, which can't have a body; prepare throws outside of the try, so the
  // promise rejects instead of giving a failure.
  await expect(request({ base: 'http://127.0.0.1', path: '', body: 'x' })).rejects.toThrow(TypeError)
})

test('downloads files', async () => {
  // 255 and 128 are not valid UTF-8 here, so a detour through text would change them.
  const bytes = Uint8Array.of(0, 255, 128)
  const base = await serve((response, { url }) => {
    response.writeHead(url === '/gone' ? 404 : 200, { 'content-type': 'application/zip' })
    response.end(bytes)
  })
  const file = await download(`${base}/pack.zip?v=1`)
  if (!file.ok) throw new Error(file.failure.kind)
  expect(file.value.type).toBe('application/zip')
  expect(new Uint8Array(await file.value.arrayBuffer())).toEqual(bytes)
  expect(await download(`${base}/gone`)).toMatchObject({ failure: { kind: 'status', status: 404 } })
})

test('no service can send a request on to another address; a file may lie elsewhere', async () => {
  const reached: unknown[] = []
  const other = await serve((response, { headers }, body) => {
    reached.push([headers.authorization, body])
    response.end('a picture')
  })
  // A 307 keeps method and body, so following it would hand the pin to the other server.
  const base = await serve((response) => response.writeHead(307, { location: other }).end())
  const headers = { Authorization: 'token' }
  expect(await request({ base, path: 'pay', method: 'POST', body: { pin: 1 }, headers })).toEqual({
    ok: false,
    failure: { kind: 'unreachable' },
  })
  // Has to be checked before the download, which does reach the other server.
  expect(reached).toEqual([])
  // The 9 bytes are "a picture", so the redirect was followed.
  expect(await download(base)).toMatchObject({ ok: true, value: { size: 9 } })
  expect(reached).toEqual([[undefined, '']])
})
