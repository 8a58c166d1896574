/*
 * Measures the container's real height in a browser while the fold moves. The header is 20 high
 * and the content 100, so 20 means closed, 120 open and anything between is on its way.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { ExpandableContainer } from './expandable-container'

const view = (isExpanded: boolean, isAnimateOnInit = false) => (
  <div>
    <ExpandableContainer
      isExpanded={isExpanded}
      isAnimateOnInit={isAnimateOnInit}
      duration={1500}
      headerBuilder={(isOpen, toggle) => (
        <button type="button" className="block h-20" aria-expanded={isOpen} onClick={toggle}>
          Chi tiết
        </button>
      )}
    >
      <p className="h-100">Nội dung</p>
    </ExpandableContainer>
  </div>
)

async function show(...states: Parameters<typeof view>) {
  const screen = await render(view(...states))
  const height = () => screen.container.clientHeight
  return { ...screen, height }
}

test('stands open at once, or opens when it is first drawn', async () => {
  expect((await show(true)).height()).toBe(120)
  const opening = await show(true, true)
  // The slow 1500 ms transition makes sure that this reading still falls within the movement.
  expect(opening.height()).toBeLessThan(120)
  await expect.poll(opening.height).toBe(120)
  expect((await show(false, true)).height()).toBe(20)
})

test('turns round where it is, and follows its owner only when that one changes its mind', async () => {
  const { getByRole, rerender, height } = await show(true)
  const button = getByRole('button')
  await button.click()
  await expect.poll(height).toBeLessThan(110)
  const half = height()
  await button.click()
  // At 1500 ms for 100 pixels, 60 pixels leave about 900 ms for the second click.
  expect(Math.abs(height() - half)).toBeLessThan(60)
  await expect.poll(height).toBe(120)

  await button.click()
  // `isExpanded` was `true` before too, so the effect doesn't run and the user's closing stands.
  await rerender(view(true))
  await expect.poll(height).toBe(20)
  // The fold is closed already, so `false` changes nothing by itself, but it makes the next `true`
  // a change that opens it.
  await rerender(view(false))
  await rerender(view(true))
  await expect.poll(height).toBe(120)
})
