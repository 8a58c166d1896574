import { useEffect } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { drag, line, touch } from '@/common/ui/scroll/finger'
import { Scroller } from '@/common/ui/scroll/scroller'
import { TabBarViewClone } from './tab-bar-view-clone'
import { TabController } from './tab-controller'

const films = ['Đang chiếu', 'Sắp chiếu', 'Suất sớm', 'Của tôi']

function Film({ name, onOpen }: { name: string; onOpen: (name: string) => void }) {
  useEffect(() => onOpen(name), [name, onOpen])
  return (
    <Scroller aria-label={name}>
      <button type="button" className="h-3000 w-full">
        {name}
      </button>
    </Scroller>
  )
}

async function show() {
  const tabs = new TabController(films.length)
  const onOpen = vi.fn()
  const told: unknown[] = []
  tabs.subscribe(({ index, isChanging }) => told.push([index, isChanging]))
  const screen = await render(
    <div className="h-800">
      <TabBarViewClone controller={tabs}>
        {films.map((name) => (
          <Film key={name} name={name} onOpen={onOpen} />
        ))}
      </TabBarViewClone>
    </div>,
  )
  const opened = () => onOpen.mock.calls.flat()
  const left = (name: string) => screen.getByLabelText(name).element().getBoundingClientRect().left
  return { screen, tabs, told, opened, left }
}

test('a swipe goes one page on and tells once; a page is made when it is first seen, and stays', async () => {
  const { screen, tabs, told, opened } = await show()
  expect(opened()).toEqual(['Đang chiếu'])
  screen.getByLabelText('Đang chiếu').element().scrollTop = 500
  await drag(line({ x: 340, y: 300 }, { x: 250, y: 310 }, 4), { isFling: true })
  await expect.poll(() => told).toEqual([[1, false]])
  expect(opened()).toEqual(['Đang chiếu', 'Sắp chiếu'])
  await drag(line({ x: 100, y: 300 }, { x: 130, y: 300 }), { hold: 150 })
  await expect.poll(() => tabs.position).toBe(1)
  await drag(line({ x: 100, y: 300 }, { x: 330, y: 300 }), { hold: 150 })
  await expect
    .poll(() => told)
    .toEqual([
      [1, false],
      [0, false],
    ])
  expect(screen.getByLabelText('Đang chiếu').element().scrollTop).toBe(500)
})

test('a call goes there and tells twice; on a long way only the last step is shown', async () => {
  const { tabs, told, opened, left } = await show()
  tabs.animateTo(3, { duration: 3000 })
  await vi.waitFor(() => {
    expect(left('Suất sớm')).toBeLessThan(0)
    expect(left('Của tôi') - left('Suất sớm')).toBeCloseTo(375, 0)
  })
  tabs.finish()
  await expect
    .poll(() => told)
    .toEqual([
      [3, true],
      [3, false],
    ])
  expect(left('Của tôi')).toBe(0)
  expect(opened().toSorted()).toEqual(['Của tôi', 'Suất sớm', 'Đang chiếu'])
  tabs.animateTo(4)
  tabs.animateTo(3)
  expect(told).toHaveLength(2)
})

test('a second finger during a swipe leaves no page half-way', async () => {
  const { tabs } = await show()
  await drag(line({ x: 300, y: 300 }, { x: 200, y: 300 }), {
    hold: 150,
    meanwhile: async () => {
      expect(tabs.position).toBeGreaterThan(0.1)
      await touch('touchStart', [
        { x: 200, y: 300 },
        { x: 100, y: 320 },
      ])
    },
  })
  await expect.poll(() => tabs.position).toBe(0)
})
