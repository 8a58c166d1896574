import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { drag, line } from '@/common/ui/scroll/finger'
import { LongList } from '@/common/ui/scroll/long-list'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { FoldingTabs } from './folding-tabs'
import { TabBar } from './tab-bar'
import { TabController } from './tab-controller'

const names = ['Hoa quả', 'Rau củ', 'Thịt cá']

/** Rows of 100 below a header of 200 and a bar of 48, on a screen 800 high. */
async function show({ unfolds = false, count = 40, onEnd = () => {} } = {}) {
  const tabs = new TabController(names.length)
  const scroll = new ScrollController()
  const rows = Array.from({ length: count }, (_, row) => row + 1)
  const screen = await render(
    <div style={{ height: 800 }}>
      <FoldingTabs
        tabs={tabs}
        scroll={scroll}
        unfolds={unfolds}
        header={<div className="h-200">Đầu trang</div>}
        bar={
          <TabBar controller={tabs} className="h-48 bg-white">
            {names}
          </TabBar>
        }
      >
        {names.map((name) => (
          <div key={name}>
            <h2 className="sticky top-(--pinned) h-20">{name} hôm nay</h2>
            <div className="h-80 overflow-x-auto">
              <div className="h-80 w-1000">{name} nổi bật</div>
            </div>
            <LongList items={rows} keyOf={(row) => row} onEnd={onEnd}>
              {(row) => <div className="h-100">{`${name} ${row}`}</div>}
            </LongList>
          </div>
        ))}
      </FoldingTabs>
    </div>,
  )
  const top = (text: string) =>
    Math.round(screen.getByText(text, { exact: true }).element().getBoundingClientRect().top)
  const rest = () => vi.waitFor(() => expect(tabs.position).toBe(tabs.index))
  const tap = async (name: string) => {
    const tab = screen.getByRole('tab', { name }).element()
    if (tab instanceof HTMLElement) tab.click()
    await rest()
  }
  return { screen, tabs, scroll, top, tap, rest }
}

test('one drag folds the header and goes on through the page, whose sticky views stay below the bar', async () => {
  const { scroll, top } = await show()
  await drag(line({ x: 200, y: 700 }, { x: 200, y: 100 }, 20), {
    meanwhile: async () => {
      await expect.poll(() => scroll.offset).toBeGreaterThan(500)
      expect(top('Hoa quả')).toBeLessThan(48)
      expect(top('Hoa quả hôm nay')).toBe(48)
      expect(top('Hoa quả 1')).toBe(348 - Math.round(scroll.offset))
    },
  })
})

test('every tab keeps its own place, and a swipe moves the bar and the pages together', async () => {
  const { screen, tabs, scroll, top, tap, rest } = await show()
  scroll.jumpTo(1000)
  await tap('Rau củ')
  expect(tabs.state).toEqual({ index: 1, previousIndex: 0, isChanging: false })
  // The header stays folded, the new page begins below it.
  await expect.poll(() => [scroll.offset, top('Rau củ 1')]).toEqual([200, 148])
  scroll.jumpTo(500)

  const halfWay = async () => {
    await expect.poll(() => tabs.position).toBeCloseTo(0.4, 1)
    const { position } = tabs
    const pages = screen.getByRole('tabpanel', { includeHidden: true }).elements()
    expect(pages.map((page) => Math.round(page.getBoundingClientRect().x / 3.75))).toEqual([
      -Math.round(position * 100),
      100 - Math.round(position * 100),
      110,
    ])
    const bar = screen.getByRole('tablist').element() as HTMLElement
    expect(Number.parseFloat(bar.style.getPropertyValue('--tab-left'))).toBeCloseTo(position * 125, 0)
    // Both pages stand where they were left: 800 and 300 up.
    expect([top('Hoa quả 9'), top('Rau củ 4')]).toEqual([148, 148])
  }
  await drag(line({ x: 100, y: 600 }, { x: 330, y: 600 }), { hold: 150, meanwhile: halfWay })
  await rest()
  expect([tabs.index, scroll.offset]).toEqual([0, 1000])
  await tap('Rau củ')
  expect(scroll.offset).toBe(500)
})

test('the indicator stays under its tab when the tabs change their widths', async () => {
  const { screen, tap } = await show()
  await tap('Rau củ')
  screen.container.style.width = '300px'
  const bar = screen.getByRole('tablist').element() as HTMLElement
  await expect.poll(() => bar.style.getPropertyValue('--tab-left')).toBe('100px')
})

test('what is typed stays above a button at the foot of the page', async () => {
  const screen = await render(
    <div style={{ height: 400 }}>
      <FoldingTabs tabs={new TabController(1)}>
        {[
          <form key="form">
            <input aria-label="Số điện thoại" className="mt-350 mb-800 h-40" />
            <button type="button" className="sticky bottom-0 h-60 w-full">
              Mua ngay
            </button>
          </form>,
        ]}
      </FoldingTabs>
    </div>,
  )
  const field = screen.getByRole('textbox').element() as HTMLElement
  field.focus({ preventScroll: true })
  await userEvent.keyboard('0')
  const top = () => screen.getByRole('button').element().getBoundingClientRect().top
  await expect.poll(() => top() - field.getBoundingClientRect().bottom).toBeGreaterThan(0)
})

test('on the way to a page that was scrolled, the header folds', async () => {
  const { tabs, scroll, top, tap, rest } = await show({ unfolds: true })
  scroll.jumpTo(700)
  await tap('Thịt cá')
  expect(scroll.offset).toBe(0)
  tabs.animateTo(0)
  await vi.waitFor(() => expect(scroll.offset).toBeGreaterThan(0))
  expect(top('Hoa quả 6')).toBe(348 - scroll.offset)
  await rest()
  expect(scroll.offset).toBe(700)
})

test('what scrolls sideways inside a page keeps its swipes, and hidden pages ask for nothing', async () => {
  const onEnd = vi.fn()
  const { screen, tabs, scroll, tap } = await show({ onEnd })
  await drag(line({ x: 300, y: 300 }, { x: 100, y: 300 }))
  expect(tabs.position).toBe(0)
  await tap('Rau củ')
  await tap('Hoa quả')
  await vi.waitFor(() => {
    scroll.jumpTo(scroll.maxOffset)
    expect(onEnd).toHaveBeenCalledTimes(1)
  })
  expect(screen.getByText('Rau củ 40').query()).toBeNull()
})

test('a list of thousands is there again as soon as its tab comes back', async () => {
  const { tabs, scroll, top, tap } = await show({ count: 1000 })
  const jumpTo = (offset: number) =>
    expect
      .poll(() => {
        scroll.jumpTo(offset)
        return scroll.offset
      })
      .toBe(offset)
  await jumpTo(50_200)
  await expect.poll(() => top('Hoa quả 500')).toBe(48)
  await tap('Rau củ')
  await jumpTo(20_000)
  tabs.animateTo(0)
  await vi.waitFor(() => expect(tabs.position).toBeLessThan(1))
  expect(top('Hoa quả 500')).toBe(348 - scroll.offset - 100)
})

test('what is ticked at the foot of the page stays under the finger', async () => {
  const scroll = new ScrollController()
  const screen = await render(
    <div style={{ height: 400 }}>
      <FoldingTabs tabs={new TabController(1)} scroll={scroll}>
        {[
          <div key="form" className="pt-390 pb-400">
            <input type="checkbox" className="block size-20" />
          </div>,
        ]}
      </FoldingTabs>
    </div>,
  )
  const box = screen.getByRole('checkbox')
  const { left, top } = box.element().getBoundingClientRect()
  await drag([{ x: left + 5, y: top + 5 }])
  await expect.element(box).toBeChecked()
  expect(scroll.offset).toBe(0)
})
