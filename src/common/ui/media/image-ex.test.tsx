/*
 * Checks `ImageEx` in a real browser by its measured boxes, its `img` elements, its requests and
 * the pixels on the screen. The cases follow a picture's life: no usable address, loading, a
 * change of address, a failure without network and a tint. Failures arrive through the `error`
 * event, so the checks after them poll.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ImageEx } from './image-ex'

const apple = `${location.origin}/sandbox/pictures/icon/orange.svg`
/**
 * Only the left half is painted, in green, and the right half is clear. Drawn 40px wide, the
 * halves meet at 20px, so the points at 10 and 30 below fall on either side.
 */
const square = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"><path d="M0 0h5v10H0z" fill="#0a0"/></svg>',
)}`

// Three of these never get an `img`: the missing and the blank address, and the path without a
// file extension. The third row does get one, which goes when its loading fails.
test.each([
  ['a missing address', undefined],
  ['a blank one', ' '],
  ['one without a picture', `${location.origin}/no-such-picture.png`],
  ['a path that names no file', 'assets/apple'],
])('%s leaves a named box of the same size, or the placeholder', async (_, url) => {
  const screen = await render(
    <>
      <ImageEx url={url} alt="Táo" width={80} height={60} />
      <ImageEx url={url} alt="Lê" className="size-40" loadingPlaceHolder={<b>Chưa có ảnh</b>} />
    </>,
  )
  await expect.element(screen.getByText('Chưa có ảnh')).toBeVisible()
  await expect.poll(() => document.querySelector('img')).toBeNull()
  const boxes = ['Táo', 'Lê'].map((name) =>
    screen.getByRole('img', { name }).element().getBoundingClientRect(),
  )
  expect(boxes).toMatchObject([
    { width: 80, height: 60 },
    { width: 40, height: 40 },
  ])
})

test('the placeholder gives way to the picture, and another address to another picture', async () => {
  const view = (url: string) => (
    <ImageEx url={url} alt="Táo" width={80} height={80} loadingPlaceHolder={<b>Đang tải</b>} />
  )
  const screen = await render(view(apple))
  await expect.element(screen.getByText('Đang tải')).not.toBeVisible()
  const first = screen.getByAltText('Táo').element()
  await screen.rerender(view(`${apple}?other`))
  // The address is part of the `key`, so React puts a new element there instead of changing the
  // old one's `src`.
  expect(first.isConnected).toBe(false)
})

test('a picture that an offline phone couldn’t load comes with the network', async () => {
  // `ImageEx` waits for the `online` event only if the phone is offline at the moment of the
  // failure, so this must stand before the render.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  onTestFinished(() => online.mockRestore())
  // The first answer is none.
  const address = `${location.origin}/no-such-picture.png`
  const screen = await render(<ImageEx url={address} alt="Táo" width={80} height={80} />)
  await expect.poll(() => document.querySelector('img')).toBeNull()
  // Counts the browser's own records of requests to this address. The event clears the failure,
  // the `img` is mounted again, and the count grows.
  const asked = () => performance.getEntriesByName(address).length
  const before = asked()
  window.dispatchEvent(new Event('online'))
  await expect.poll(asked).toBeGreaterThan(before)
  await expect.element(screen.getByRole('img', { name: 'Táo' })).toBeVisible()
})

test('a tint colours the opaque parts only', async () => {
  const screen = await render(
    <div className="bg-white">
      <ImageEx url={square} alt="Vuông" width={40} height={40} color="#ee2624" />
    </div>,
  )
  const colours = await coloursOf(screen.getByAltText('Vuông').element(), [
    [10, 20],
    [30, 20],
  ])
  expect(colours).toEqual(['238 38 36', '255 255 255'])
})

async function coloursOf(element: Element, points: [number, number][]): Promise<string[]> {
  // A mask changes nothing that the DOM could tell, so the colours are read from a screenshot that
  // is drawn on a canvas. The fourth value, the opacity, is cut off.
  const picture = await page.screenshot({ element, save: false })
  const shot = new Image()
  shot.src = `data:image/png;base64,${picture}`
  await shot.decode()
  const canvas = new OffscreenCanvas(shot.width, shot.height).getContext('2d')
  canvas?.drawImage(shot, 0, 0)
  return points.map(([x, y]) => canvas?.getImageData(x, y, 1, 1).data.slice(0, 3).join(' ') ?? '')
}
