import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { LongList } from './long-list'
import { Scroller } from './scroller'

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index)

const list = (count: number, onEnd: () => void) => (
  <div style={{ height: 800 }}>
    <Scroller data-testid="scroller">
      <div style={{ height: 300 }}>Đầu trang</div>
      <LongList items={numbers(count)} keyOf={(item) => item} columns={2} gap={8} onEnd={onEnd}>
        {(item) => <div style={{ height: 92 }}>Hàng {item}</div>}
      </LongList>
    </Scroller>
  </div>
)

test('mounts only what comes near, and asks for more once for each length', async () => {
  const onEnd = vi.fn()
  const screen = await render(list(60, onEnd))
  const scroller = screen.getByTestId('scroller').element()
  expect(screen.getByRole('listitem').elements().length).toBeLessThan(60)
  expect(onEnd).not.toHaveBeenCalled()

  await vi.waitFor(() => {
    scroller.scrollTop = scroller.scrollHeight
    expect(onEnd).toHaveBeenCalledTimes(1)
  })
  expect(screen.getByRole('listitem').elements()).toHaveLength(60)
  scroller.scrollTop = 0
  await new Promise((resolve) => setTimeout(resolve, 100))
  scroller.scrollTop = scroller.scrollHeight
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(onEnd).toHaveBeenCalledTimes(1)

  await screen.rerender(list(61, onEnd))
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalledTimes(2))
})

test('a list of thousands keeps its place while it grows', async () => {
  const screen = await render(list(2000, () => {}))
  const scroller = screen.getByTestId('scroller').element()
  await expect
    .poll(() => {
      scroller.scrollTop = 50_000
      return scroller.scrollTop
    })
    .toBe(50_000)
  // 300 above, then rows of 100: item 994 stands on top.
  await expect.element(screen.getByText('Hàng 996', { exact: true })).toBeInTheDocument()
  const before = screen.getByText('Hàng 996', { exact: true }).element().getBoundingClientRect().top
  await screen.rerender(list(3000, () => {}))
  expect(screen.getByText('Hàng 996', { exact: true }).element().getBoundingClientRect().top).toBe(before)
  expect(screen.getByRole('listitem').elements().length).toBeLessThan(320)
})
