/*
 * Checks the kit's animated views while they move as well as after they come to rest. Heights and
 * texts that change over time are polled; those that must hold at a given moment are read
 * directly.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { BaseCard } from './base-card'
import { Collapsible } from './collapsible'
import { Switcher } from './switcher'

test('long content is cut until it is opened; short content has no control', async () => {
  // The key changes with the height, so the second render mounts a new, closed `Collapsible`.
  const view = (height: number) => (
    <Collapsible key={height} seeMore="Xem thêm" seeLess="Thu gọn">
      <div style={{ height }} />
    </Collapsible>
  )
  const screen = await render(view(300))
  expect(screen.container.offsetHeight).toBe(300)
  expect(screen.getByRole('button').elements()).toHaveLength(0)

  await screen.rerender(view(720))
  expect(screen.container.offsetHeight).toBe(360)
  await screen.getByRole('button', { name: 'Xem thêm' }).click()
  // The animation may start a little after the click, hence the poll.
  await expect
    .poll(() => screen.container.getAnimations({ subtree: true })[0]?.effect?.getTiming().duration)
    .toBe(750)
  await expect.poll(() => screen.container.offsetHeight).toBe(720)
  await screen.getByRole('button', { name: 'Thu gọn' }).click()
  await expect.poll(() => screen.container.offsetHeight).toBe(360)
})

test('a card grows smoothly with its content, and not at all while something inside it grows', async () => {
  const view = (height: number) => (
    <BaseCard>
      <div data-testid="content" style={{ height }} />
    </BaseCard>
  )
  const screen = await render(view(100))
  const frame = () => new Promise(requestAnimationFrame)
  // Lets the card be painted at 100 before it has to grow.
  await frame()
  await frame()
  await screen.rerender(view(300))
  await frame()
  // A card that jumped would already be 300 high here.
  expect(screen.container.offsetHeight).toBeLessThan(300)
  await expect.poll(() => screen.container.offsetHeight).toBe(300)

  const content = screen.getByTestId('content').element() as HTMLElement
  // Changes the height once a frame, as an animation inside the card would. The card must keep up
  // and not start a transition of its own.
  for (let height = 310; height <= 400; height += 10) {
    content.style.height = `${height}px`
    await frame()
  }
  await frame()
  expect(screen.container.offsetHeight).toBe(400)
})

test('the old view leaves before the new one comes, and the last one wanted is shown', async () => {
  const view = (name: string) => (
    <Switcher duration={100}>
      <p key={name}>{name}</p>
    </Switcher>
  )
  const screen = await render(view('Một'))
  await screen.rerender(view('Hai'))
  // `Hai` is wanted by now, but `Một` is still leaving.
  expect(screen.container.textContent).toBe('Một')
  await screen.rerender(view('Ba'))
  // The exact text also proves that no earlier view is left beside it.
  await expect.poll(() => screen.container.textContent).toBe('Ba')
})
