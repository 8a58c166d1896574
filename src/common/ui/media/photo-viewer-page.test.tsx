/*
 * Drives the photo viewer as a finger would, on the real navigator: it opens at the second
 * picture, is turned by a drag and by a thumbnail, and is then pulled away. The heading tells
 * which picture is current. The steps build on each other, so each waits for the one before to
 * settle.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { drag, line } from '../scroll/finger'
import { showPhotoViewerPage } from './photo-viewer-page'

test('pictures are turned sideways and pulled away', async () => {
  rootNavigator.restart(<p>Xe khách</p>)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const picture =
    'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"><rect width="40" height="30" fill="red"/></svg>'
  // The promise is kept, not awaited: it completes only when the viewer has closed, which the last
  // drag brings about.
  const closed = showPhotoViewerPage({
    images: [picture, picture, picture],
    initialIndex: 1,
    hasThumbnails: true,
  })
  const counter = page.getByRole('heading')
  await expect.element(counter).toHaveTextContent('2/3')
  // Nothing can be touched before the page has come to rest.
  await expect.poll(() => document.elementFromPoint(300, 400)?.closest('.snap-x')).toBeTruthy()
  await drag(line({ x: 300, y: 400 }, { x: 40, y: 405 }))
  await expect.element(counter).toHaveTextContent('3/3')
  // A picture that is still on its way stops the next turn.
  const row = document.querySelector('.snap-x') as HTMLElement
  // The third picture begins two widths from the left, so the row rests exactly there.
  await expect.poll(() => row.scrollLeft).toBe(2 * row.clientWidth)
  await page.getByRole('button', { name: 'Xem ảnh 1' }).click()
  await expect.element(counter).toHaveTextContent('1/3')

  // A pull of 40px is too short and leaves the page open; the next one, of 300px, closes it.
  await drag(line({ x: 200, y: 300 }, { x: 203, y: 340 }))
  await expect.element(counter).toBeVisible()
  await drag(line({ x: 200, y: 300 }, { x: 203, y: 600 }))
  await closed
  await expect.element(page.getByText('Xe khách')).toBeVisible()
})
