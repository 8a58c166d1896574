import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { fakeHost } from '../host/fake-host'
import { copyText } from './copy-text'
import { savePhoto } from './photos'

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
