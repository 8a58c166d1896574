/*
 * Checks how long a station message stays, on a fake clock. The first test follows a server's
 * duration through `toNotice`; the second drives the cubit through its three states.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { SnackBarEntity } from '../core/change-station'
import { StationSnackBarCubit } from './station-snack-bar-cubit'
import { toNotice } from './to-notice'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

// Whole seconds above zero are multiplied by 1000; anything else leaves the duration out, and the
// cubit then falls back to 2000 ms.
test.each([
  ['5', 5000],
  ['', undefined],
  ['0', undefined],
  ['soon', undefined],
])('a server’s duration of "%s" is %s milliseconds', (duration, expected) => {
  const entity = SnackBarEntity.read({ type: 'Warning', description: 'Đã đổi trạm', duration })
  expect(toNotice(entity)).toMatchObject({ type: 'info', message: 'Đã đổi trạm' })
  expect(toNotice(entity).duration).toBe(expected)
})

test('each message has its whole time; one that is closed folds away and is gone when the time is up', () => {
  const cubit = new StationSnackBarCubit()
  const kind = () => cubit.state.kind
  // Nothing is shown yet, so there is nothing to fold away and the state stays as it is.
  cubit.hideWithAnimated()
  expect(kind()).toBe('StationSnackBarHideState')
  cubit.show({ type: 'info', message: 'Một' })
  vi.advanceTimersByTime(1900)
  cubit.show({ type: 'info', message: 'Hai' }, { snackBarStyle: 'blue' })
  // 3800 ms have passed since the first message, whose own timer would have fired at 2000.
  vi.advanceTimersByTime(1900)
  expect(cubit.state).toMatchObject({ notice: { message: 'Hai' }, snackBarStyle: 'blue' })
  cubit.hideWithAnimated()
  expect(kind()).toBe('StationSnackBarAnimatedHideState')
  // 1900 + 200 = 2100 ms after the second message, so its timer has fired even though it was
  // closed early.
  vi.advanceTimersByTime(200)
  expect(kind()).toBe('StationSnackBarHideState')
})
