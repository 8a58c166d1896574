/*
 * Scrolls a BaseList in a real browser and checks when its button to the top is offered and where
 * a click leads.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { BaseList } from './base-list'

test('from 700 pixels on there is a way back to the top', async () => {
  const scroll = new ScrollController()
  await render(
    <div className="h-600">
      <BaseList controller={scroll} onRefresh={async () => {}}>
        <div className="h-4000" />
      </BaseList>
    </div>,
  )
  const button = page.getByRole('button', { name: 'Lên đầu trang' })
  for (const offset of [1500, 1501]) {
    // One pixel short of the default limit of 700, so the button must be gone before each jump.
    scroll.jumpTo(699)
    await expect.element(button).not.toBeInTheDocument()
    scroll.jumpTo(offset)
    await button.click()
    await expect.poll(() => scroll.offset).toBe(0)
  }
})
