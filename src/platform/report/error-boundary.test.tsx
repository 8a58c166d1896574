import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { ErrorBoundary, viewErrors } from './error-boundary'

const Broken = () => {
  throw new Error('a fault')
}

test('a view that fails leaves its place empty, and the others stand', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const heard = vi.fn()
  viewErrors.listen(heard)
  const screen = await render(
    <>
      <ErrorBoundary>
        <Broken />
      </ErrorBoundary>
      <p>Giỏ hàng</p>
      <ErrorBoundary fallback="Không có gì">
        <Broken />
      </ErrorBoundary>
    </>,
  )
  expect(screen.container.textContent).toBe('Giỏ hàngKhông có gì')
  expect(heard.mock.calls).toEqual([[new Error('a fault')], [new Error('a fault')]])
})
