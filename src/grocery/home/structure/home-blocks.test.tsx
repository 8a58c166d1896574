/*
 * Checks how HomeBlocks fills in blocks for a buyer who jumps straight to the end. The idle timer
 * is replaced by one that never fires, so scrolling and the nearness of the feed's place have to
 * draw the rest.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { Config } from '../config'
import { HomeBloc } from '../home-bloc'
import { HomeBlocks } from './home-blocks'
import { HomeScroll } from './home-scroll'

// A section with a label has the role of a region, so counting regions counts the drawn blocks.
vi.mock('../home-block', () => ({
  HomeBlock: ({ block }: BlockProps) => (
    <section aria-label={block.title.titleText} style={{ height: 200 }} />
  ),
}))
vi.mock('../rest', () => ({ rest: () => new Promise(() => {}) }))

test('a buyer who flings to the feed finds its place held, and gets all blocks from a phone that never rests', async () => {
  const scroll = new HomeScroll(new HomeBloc())
  const names = ['Rau', 'Quả', 'Thịt', 'Cá', 'Sữa', 'Bánh', 'Kẹo', 'Trà']
  const widgets = [
    ...names.map((text_name) => ({ type: 'BannerWidget', title: { text_name } })),
    { type: 'FeedListWidget', title: { text_name: 'Gợi ý' } },
  ]
  const screen = await render(
    <div style={{ height: 812 }}>
      {/* Web views of iOS don't follow what moves down. */}
      <Scroller controller={scroll.controller} style={{ overflowAnchor: 'none' }}>
        <HomeBlocks
          config={Config.read({ widgets })}
          load={1}
          theme={undefined}
          scroll={scroll}
          sharedMission={{ current: null }}
        />
      </Scroller>
    </div>,
  )
  // Five of the eight blocks are drawn at first, 1000 pixels in a page of 812; the feed has only
  // its placeholder.
  const blocks = screen.getByRole('region')
  expect(blocks.elements()).toHaveLength(5)

  scroll.controller.jumpTo(scroll.controller.maxOffset)
  await expect.element(screen.getByRole('status', { name: 'Đang tải sản phẩm' })).toBeInViewport()
  // The feed comes last, once all eight blocks stand above it: nine regions.
  await expect.element(screen.getByRole('region', { name: 'Gợi ý' })).toBeInTheDocument()
  expect(blocks.elements()).toHaveLength(9)
})
