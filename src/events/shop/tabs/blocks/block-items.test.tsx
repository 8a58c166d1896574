/*
 * Checks that a block drops its old items once its source changes. The fake fetch answers with the
 * query itself, so the text on screen tells which source was asked.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { ok } from '@/platform/result/result'
import { BlockItems } from './block-items'

test('another collection in the block’s place brings its own products', async () => {
  const block = (query: string) => (
    <BlockItems source={{ url: '/products', query }} fetch={async (source) => ok([source.query])} sketch="…">
      {(items) => items}
    </BlockItems>
  )
  const { container, rerender } = await render(block('list=sound'))
  await expect.element(container).toHaveTextContent('list=sound')
  await rerender(block('list=gifts'))
  await expect.element(container).toHaveTextContent('list=gifts')
})
