/**
 * Gives the module what it finds on a phone: services, and a host (one that knows no call). Both answer outside the
 * page or at no cost to speak of.
 *
 * @param {import('playwright').Page} page
 * @param {import('playwright').CDPSession} session
 * @param {(request: Request) => Promise<Response | undefined>} answer
 */
export async function surround(page, session, answer) {
  await page.addInitScript(connectHost)
  session.on('Fetch.requestPaused', async ({ requestId, request: { url, method, headers, postData } }) => {
    const isPreflight = method === 'OPTIONS'
    const response = isPreflight
      ? new Response()
      : await answer(new Request(url, { method, headers, body: postData ?? null }))
    const responseHeaders = Object.entries({
      ...Object.fromEntries(response?.headers ?? []),
      'access-control-allow-origin': '*',
      'access-control-allow-methods': '*',
      'access-control-allow-headers': headers['Access-Control-Request-Headers'] ?? '*',
    }).map(([name, value]) => ({ name, value }))
    const sent = response
      ? session.send('Fetch.fulfillRequest', {
          requestId,
          responseCode: response.status,
          responseHeaders,
          body: Buffer.from(await response.arrayBuffer()).toString('base64'),
        })
      : session.send('Fetch.failRequest', { requestId, errorReason: 'Failed' })
    // The page may have been closed meanwhile.
    await sent.catch(() => {})
  })
  // The module's own files come over http, untouched.
  await session.send('Fetch.enable', { patterns: [{ urlPattern: 'https://*' }] })
}

/** Runs in the page. */
function connectHost() {
  addEventListener('load', () => {
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = ({ data }) => {
      const { id } = JSON.parse(data)
      port1.postMessage(JSON.stringify({ id, answer: { notImplemented: true } }))
    }
    postMessage('zorvo-host', '*', [port2])
  })
}
