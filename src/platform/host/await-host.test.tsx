import { expect, test, vi } from 'vitest'
import { anyChannel, awaitHost, disconnectHost } from './host'

awaitHost()

// A frame of another site could hand over a port to be told the buyer's tokens.
test.each([
  ['the native side', { source: null, origin: '' }, true],
  ['this page', { source: window, origin: location.origin }, true],
  ['our own page around it', { source: parent, origin: location.origin }, true],
  ['a foreign page around it', { source: parent, origin: 'https://evil.example' }, false],
  ['a frame within', { frame: true, origin: location.origin }, false],
  ['a closed window', { source: null, origin: 'null' }, false],
])(
  'a port from %s is taken: %s',
  async (_, { frame, ...from }: MessageEventInit & { frame?: boolean }, isTaken) => {
    disconnectHost()
    const { port1, port2 } = new MessageChannel()
    const heard = vi.fn()
    port1.onmessage = heard
    const within = document.body.appendChild(document.createElement('iframe')).contentWindow
    const source = frame ? within : from.source
    dispatchEvent(new MessageEvent('message', { ...from, source, data: 'zorvo-host', ports: [port2] }))
    void anyChannel('/shop').call('hello')
    if (isTaken) await vi.waitFor(() => expect(heard).toHaveBeenCalled())
    await new Promise((resolve) => setTimeout(resolve, 20))
    expect(heard).toHaveBeenCalledTimes(isTaken ? 1 : 0)
  },
)
