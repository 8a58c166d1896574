import { useState } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { AppBar } from './app-bar'
import { BannerPage } from './banner-page'

function Results() {
  const [found, setFound] = useState('')
  return (
    <>
      <AppBar title={found || 'tìm kiếm'} />
      <button type="button" onClick={() => setFound('Táo đỏ')}>
        Tìm
      </button>
    </>
  )
}

test('the window is called by the title in a page’s bar, not by what its content begins with, and follows it', async () => {
  rootNavigator.restart(<Results />)
  await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  await expect.poll(() => document.title).toBe('tìm kiếm')
  await page.getByRole('button', { name: 'Tìm' }).click()
  await expect.poll(() => document.title).toBe('Táo đỏ')

  void rootNavigator.push(
    <BannerPage title="Đơn hàng" banner={<h2>Ưu đãi</h2>}>
      <h2>Hôm nay</h2>
    </BannerPage>,
  )
  await expect.poll(() => document.title).toBe('Đơn hàng')
  rootNavigator.pop()
  await expect.poll(() => document.title).toBe('Táo đỏ')
})

/** Loads twice: its frame first, and then what stands in it. */
function Order() {
  const [step, setStep] = useState(0)
  const next = () => setStep(step + 1)
  return (
    <main>
      <button type="button" onClick={next}>
        Tiếp
      </button>
      {step === 0 && <AppBar title="Đơn hàng" />}
      {step > 0 && <section key="ticket">{step > 1 && <AppBar title="Vé của bạn" />}</section>}
    </main>
  )
}

test('a page that takes the place of its loading view in several steps is called by its own title', async () => {
  rootNavigator.restart(<Order />)
  await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  await expect.poll(() => document.title).toBe('Đơn hàng')
  await page.getByRole('button', { name: 'Tiếp' }).click()
  await expect.poll(() => document.querySelector('h1')).toBeNull()
  await page.getByRole('button', { name: 'Tiếp' }).click()
  await expect.poll(() => document.title).toBe('Vé của bạn')
})
