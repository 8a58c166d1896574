/*
 * Checks that of two embedded videos one pauses when the other starts, first by the page's own
 * buttons, then by a message from inside a player. The players' windows are replaced by message
 * ports, which record who was told to pause.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { ProductDescription } from './product-description'

/** Puts a port in place of each player's window, and answers what the players are told. */
function listenToPlayers() {
  const told: string[] = []
  const ports = new Map<string, MessagePort>()
  const portOf = ({ src }: HTMLIFrameElement) => {
    const [, id = ''] = /embed\/([\w-]+)/.exec(src) ?? []
    // One port is kept for each video id, so contentWindow gives the same object each time and can
    // be matched with a message's source.
    const port = ports.get(id) ?? new MessageChannel().port1
    port.postMessage = (message) => void (String(message).includes('pauseVideo') && told.push(id))
    ports.set(id, port)
    return port
  }
  const window = Object.getOwnPropertyDescriptor(HTMLIFrameElement.prototype, 'contentWindow') ?? {}
  Object.defineProperty(HTMLIFrameElement.prototype, 'contentWindow', {
    configurable: true,
    get(this: HTMLIFrameElement) {
      return portOf(this)
    },
  })
  // The prototype is shared by all iframes, so the real getter must come back.
  onTestFinished(() => void Object.defineProperty(HTMLIFrameElement.prototype, 'contentWindow', window))
  return { told, ports }
}

test('a video that is started pauses the other one', async () => {
  const { told, ports } = listenToPlayers()
  const html = ['first-video', 'second-video']
    .map((id) => `<iframe src="https://www.youtube.com/embed/${id}"></iframe>`)
    .join('<p>Và</p>')
  const screen = await render(<ProductDescription html={html} />)
  const play = screen.getByRole('button', { name: 'Phát video' })
  await play.first().click()
  // The locator is looked up anew: the started video has lost its button, so this hits the second.
  await play.click()
  await vi.waitFor(() => expect(told).toEqual(['first-video']))

  // The buyer starts the first one again, inside its player.
  const data = JSON.stringify({ event: 'infoDelivery', info: { playerState: 1 } })
  dispatchEvent(new MessageEvent('message', { data, source: ports.get('first-video') ?? null }))
  await vi.waitFor(() => expect(told).toEqual(['first-video', 'second-video']))
})
