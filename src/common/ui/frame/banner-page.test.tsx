/*
 * Renders the tabbed page in a frame 800 high and checks what is on the screen after drags, taps,
 * changed props and messages from the host. The positions rest on an app bar of 56 and a banner of
 * 160, with the tabs below them. Scrolling and news of the network take effect later than the
 * action, so the expectations poll.
 */
import { expect, onTestFinished, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { drag, line } from '../scroll/finger'
import { BannerPage, useBannerPage } from './banner-page'

const tabs = ['Nạp tiền', 'Thẻ cào', 'Gói data']

/** A banner of 160 below an app bar of 56. */
const page = (tabIndex = 0) => (
  <div style={{ height: 800 }}>
    <BannerPage
      title={(tab) => `Dịch vụ ${tabs[tab]}`}
      banner={<div className="h-160">Ưu đãi</div>}
      tabs={tabs}
      pages={tabs.map((tab) => (
        <div key={tab} className="h-2000">
          Trang {tab}
        </div>
      ))}
      tabIndex={tabIndex}
    />
  </div>
)

function Form() {
  // The frame comes from a hook, so a view can scroll the page around it without being passed
  // anything; the part to reveal is the button's next sibling.
  const frame = useBannerPage()
  return (
    <div className="h-2000">
      <button
        type="button"
        onClick={({ currentTarget }) => frame?.scrollToPart(currentTarget.nextElementSibling, 50)}
      >
        Chọn giá
      </button>
      <div className="mt-900">Mệnh giá</div>
    </div>
  )
}

const slight = { hold: 100 }
const up = line({ x: 200, y: 600 }, { x: 200, y: 560 })

test('a slight drag covers or uncovers the whole banner, and the app bar turns red meanwhile', async () => {
  const screen = await render(page())
  const bar = screen.getByRole('banner').element()
  const redness = () => Number(getComputedStyle(bar.firstElementChild ?? bar).opacity)
  const top = () => screen.getByRole('tablist').element().getBoundingClientRect().top
  // The redness follows a frame later.
  const look = () => [top(), redness()]
  await expect.poll(look).toEqual([216, 0])

  // By the sums in `BannerFold`, 40 of 160 gives 40 / 140, about 0.29. That is below 1, so lifting
  // the finger after a move towards the end scrolls on to 160, and the tabs stop at 216 - 160 =
  // 56.
  await drag(up, slight)
  await expect.poll(look).toEqual([56, 1])
  await drag([...up].reverse(), slight)
  await expect.poll(look).toEqual([216, 0])
})

test('goes to the tab that it is told, with its title', async () => {
  const screen = await render(page())
  await screen.rerender(page(2))
  await expect.element(screen.getByText('Dịch vụ Gói data')).toBeVisible()
  await expect.element(screen.getByText('Trang Gói data')).toBeInViewport()
  await expect.element(screen.getByRole('tab', { selected: true })).toHaveTextContent('Gói data')
})

test('a tab that is added before the open one leaves it open, with what was typed there', async () => {
  const show = (names: readonly string[], tabIndex: number) => (
    <div style={{ height: 800 }}>
      <BannerPage
        tabs={names}
        tabIndex={tabIndex}
        pages={names.map((name) => <input key={name} aria-label={`Số cho ${name}`} />)}
      />
    </div>
  )
  const screen = await render(show(['Thẻ cào', 'Gói data'], 0))
  await screen.getByRole('tab', { name: 'Gói data' }).click()
  const field = screen.getByLabelText('Số cho Gói data')
  await field.fill('0903')
  // The new index 1 still means Thẻ cào, which was 0 before, while Gói data moves from 1 to 2. The
  // tapped tab must win over the index, and the key by name keeps its field and the typed text.
  await screen.rerender(show(['Nạp tiền', 'Thẻ cào', 'Gói data'], 1))
  await expect.element(screen.getByRole('tab', { selected: true })).toHaveTextContent('Gói data')
  await expect.element(field).toBeInViewport()
  await expect.element(field).toHaveValue('0903')
})

test('a view inside brings another below the tabs', async () => {
  const screen = await render(
    <div style={{ height: 800 }}>
      <BannerPage banner={<div className="h-160" />} tabs={['Nạp tiền']} pages={[<Form key="only" />]} />
    </div>,
  )
  await screen.getByText('Chọn giá').click()
  // The part starts more than 900 down, outside the frame; 104 is 48 below the 56 where the tabs
  // stop once the banner is covered.
  await expect.poll(() => screen.getByText('Mệnh giá').element().getBoundingClientRect().top).toBe(104)
})

test('says that there is no network for as long as there is none', async () => {
  // Stands before the page is drawn, so that a check of the network is answered with wifi from the
  // first.
  const host = fakeHost({ '/connectivity': { check: 'wifi' } })
  onTestFinished(host.close)
  const screen = await render(page())
  const notice = screen.getByText('Không có kết nối Internet')
  await host.call('/connectivity_status', 'changed', 'none')
  await expect.element(notice).toBeVisible()
  await host.call('/connectivity_status', 'changed', 'mobile')
  await expect.element(notice).not.toBeInTheDocument()
})
