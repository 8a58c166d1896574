/** What a phone far from the servers waits for each answer, and what it gets in a second. */
const latency = 100
const bytesPerSecond = 9e6 / 8

/**
 * Gives the module what it finds on a phone: a slow network, services, and a host that sends a route and knows no
 * call. All of them answer outside the page.
 *
 * @param {import('playwright').Page} page
 * @param {import('playwright').CDPSession} session
 * @param {{ answer: (request: Request) => Promise<Response | undefined>, route: string }} phone
 */
export async function surround(page, session, { answer, route }) {
  await page.addInitScript(connectHost, route)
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
      // Browsers remember what they may ask.
      'access-control-max-age': '7200',
    }).map(([name, value]) => ({ name, value }))
    const body = response && Buffer.from(await response.arrayBuffer())
    await new Promise((resolve) =>
      setTimeout(resolve, latency + ((body?.length ?? 0) / bytesPerSecond) * 1000),
    )
    const sent = response
      ? session.send('Fetch.fulfillRequest', {
          requestId,
          responseCode: response.status,
          responseHeaders,
          body: body?.toString('base64') ?? '',
        })
      : session.send('Fetch.failRequest', { requestId, errorReason: 'Failed' })
    // The page may have been closed meanwhile.
    await sent.catch(() => {})
  })
  // The module's own files come over http, untouched.
  await session.send('Fetch.enable', { patterns: [{ urlPattern: 'https://*' }] })
  await session.send('Network.enable')
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: bytesPerSecond,
  })
}

/**
 * Runs in the page.
 *
 * @param {string} route
 */
function connectHost(route) {
  addEventListener('load', () => {
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = ({ data }) => {
      const { id, answer } = JSON.parse(data)
      if (!answer) port1.postMessage(JSON.stringify({ id, answer: { notImplemented: true } }))
    }
    postMessage('zorvo-host', '*', [port2])
    if (route)
      port1.postMessage(JSON.stringify({ id: 'host', channel: '/root', method: 'onReset', argument: route }))
  })
}
