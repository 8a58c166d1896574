import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { fakeHost } from '../host/fake-host'
import { copyText } from './copy-text'
import { geolocator } from './geolocator'
import { pickPhotos, savePhoto } from './photos'

// Android's web view refuses the clipboard, and lets a download of a blob come to nothing.
test('a text is copied where the clipboard is refused', async () => {
  vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new DOMException('', 'NotAllowedError'))
  document.body.innerHTML = '<button>Sao chép</button><textarea></textarea>'
  const [button, field] = document.body.children as unknown as [HTMLButtonElement, HTMLTextAreaElement]
  const copied = new Promise((resolve) => {
    button.onclick = () => resolve(copyText('0123 456'))
  })
  await userEvent.click(button)
  expect(await copied).toBe(true)
  await userEvent.click(field)
  await userEvent.paste()
  expect(field.value).toBe('0123 456')
  document.body.innerHTML = ''
})

test('a photo that the app cannot keep does not count as saved', async () => {
  fakeHost({})
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => {})
  expect(await savePhoto('ticket.png', new Blob(['x']))).toBe(false)
  click.mockRestore()
})

// Before Chromium 113, nothing tells that the chooser was left without a photo.
test('who chose no photo can choose again', async () => {
  vi.useFakeTimers()
  const supports = vi.spyOn(CSS, 'supports').mockReturnValue(false)
  const click = vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(() => {})
  const photos = pickPhotos({ source: 'gallery' })
  const touch = () => document.body.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
  // A second tap on the button, before the chooser has come.
  touch()
  await vi.advanceTimersByTimeAsync(3000)
  expect(document.querySelector('input[type=file]')).not.toBeNull()
  touch()
  expect(await photos).toEqual([])
  expect(document.querySelector('input[type=file]')).toBeNull()
  click.mockRestore()
  supports.mockRestore()
})

// Where the app leaves the question to nobody, Android's web view never answers.
test.each([
  ['prompt', { ok: false, failure: { kind: 'timeout' } }],
  ['denied', { ok: true, value: 'deniedForever' }],
  ['granted', { ok: true, value: 'whileInUse' }],
])('without a position, the permission is "%s"', async (state, answer) => {
  fakeHost({})
  await import('./browser-location')
  vi.useFakeTimers()
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state } as PermissionStatus)
  const locate = vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation(() => {})
  const permission = geolocator.requestPermission()
  await vi.waitFor(() => expect(locate).toHaveBeenCalled())
  await vi.advanceTimersByTimeAsync(15_000)
  expect(await permission).toMatchObject(answer)
  vi.restoreAllMocks()
})
