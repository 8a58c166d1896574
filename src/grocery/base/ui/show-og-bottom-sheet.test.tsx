/*
 * Opens a sheet in a real navigator view and checks both ends of its life. It must be at its final
 * place when it is first found, and popping the route must hand the popped value to the caller and
 * animate the sheet away.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { showOGBottomSheet } from './show-og-bottom-sheet'

test('stands there in its first frame, and slides away', async () => {
  rootNavigator.restart('Trang')
  const { getByText } = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const answer = showOGBottomSheet(<p className="h-200">Chia sẻ</p>)
  await expect.poll(() => getByText('Chia sẻ').query()).toBeTruthy()
  const top = () => Math.round(getByText('Chia sẻ').element().getBoundingClientRect().top)
  // The frame is 812 high and the content 200, so a sheet resting on the bottom begins at 812 -
  // 200 = 612.
  expect(top()).toBe(612)

  // Spying starts after the sheet has opened, so the 200 ms call found below belongs to the way
  // out.
  const animate = vi.spyOn(Element.prototype, 'animate')
  rootNavigator.pop('zalo')
  expect(await answer).toBe('zalo')
  await expect.element(getByText('Chia sẻ')).not.toBeInTheDocument()
  expect(animate).toHaveBeenCalledWith(expect.anything(), expect.objectContaining({ duration: 200 }))
  animate.mockRestore()
})
