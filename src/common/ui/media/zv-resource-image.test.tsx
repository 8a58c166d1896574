import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import type { NameImage } from './name-image'
import { ImageCubit, imageUrl } from './resource-images'
import { ZVResourceImage } from './zv-resource-image'

const drawing = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4"><path d="M0 0h4v4z"/></svg>'
const shared = http.get('https://pictures.zorvo.example/*', () =>
  HttpResponse.text(drawing, { headers: { 'content-type': 'image/svg+xml' } }),
)

const icon = (image: NameImage) => (
  <ZVResourceImage image={image} alt="Biểu tượng" width={24} iconColor="#ee2624" />
)

test('a picture is fetched once, then comes from the device, and changes with its name', async () => {
  const { requests } = answerWith(shared)
  const screen = await render(
    <>
      {icon('icon24_cart')}
      {icon('icon24_cart')}
    </>,
  )
  const sources = () =>
    screen
      .getByAltText('Biểu tượng')
      .elements()
      .map((picture) => picture.getAttribute('src'))
  await expect.poll(sources).toEqual([expect.stringMatching(/^blob:/), expect.stringMatching(/^blob:/)])
  const [first] = sources()
  expect(requests.map(({ url }) => url)).toEqual([imageUrl('icon24_cart')])

  await screen.rerender(icon('icon24_gift'))
  await expect.poll(sources).toEqual([expect.stringMatching(/^blob:/)])
  expect(sources()).not.toEqual([first])
  await screen.rerender(icon('icon24_back'))
  expect(sources()).toEqual([imageUrl('icon24_back')])

  // The module was opened anew, without network.
  const { requests: later } = answerWith(http.get('*', () => HttpResponse.error()))
  const cubit = new ImageCubit('icon24_cart')
  await cubit.getImage()
  expect(cubit.state).toMatchObject({ kind: 'ImageExistLoaded' })
  expect(later).toEqual([])
})

test.each<[string, NameImage, () => Response]>([
  ['refuses to share it', 'icon16_home', () => HttpResponse.error()],
  ['answers with a page', 'icon16_flag', () => HttpResponse.html('<p>Đăng nhập Wi-Fi</p>')],
  ['has lost it', 'icon16_gift', () => HttpResponse.text(drawing, { status: 404 })],
])('a server that %s gets asked again by the next view', async (_, name, answer) => {
  const answers = answerWith(http.get('*', answer))
  const cubit = new ImageCubit(name)
  await cubit.getImage()
  expect(cubit.state).toEqual({ kind: 'ImageLoaded', url: imageUrl(name) })
  answers.add(shared)
  await cubit.getImage()
  expect(cubit.state.kind).toBe('ImageExistLoaded')
})
