import { flushSync } from 'react-dom'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { ok } from '@/platform/result/result'
import { PickStations } from './pick-stations'

test('the second half of a double tap picks nothing from the list of the other end', async () => {
  rootNavigator.restart(<p>Trang</p>)
  const picked = rootNavigator.push(
    <PickStations
      kind={{
        pickerName: (name) => name,
        pickerSubName: () => '',
        isMatch: () => true,
        isSame: (one, other) => one === other,
      }}
      words={{
        start: { title: 'Điểm đi', hint: 'Chọn điểm đi' },
        end: { title: 'Điểm đến', hint: 'Chọn điểm đến' },
      }}
      choice={{ picking: 'start' }}
      load={async () => ok(['Huế', 'Hà Nội', 'Đà Nẵng'])}
      card={(name) => name}
    />,
  )
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const station = (name: string) => screen.getByRole('button', { name, exact: true })
  await expect.element(station('Huế')).toBeVisible()
  const { x, y } = station('Huế').element().getBoundingClientRect()
  flushSync(() => (station('Huế').element() as HTMLElement).click())
  expect(station('Huế').query()).toBeNull()
  expect(document.elementFromPoint(x + 20, y + 20)?.closest('button')).toBeNull()

  await station('Đà Nẵng').click()
  expect(await picked).toEqual({ start: 'Huế', end: 'Đà Nẵng' })
})
