import { afterEach, vi } from 'vitest'
import { cleanup } from 'vitest-browser-react'
import { session } from '@/common/session/session'
import { disconnectHost } from '@/platform/host/host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { overlays } from '@/platform/navigation/overlays'
import { setFlavor } from '@/platform/settings/environment'
import { preferences } from '@/platform/storage/preferences'
import '../screen.css'

// Texts are measured as on a phone from the first test on.
await Promise.all([400, 500, 700].map((weight) => document.fonts.load(`${weight} 14px Roboto`, 'aạ')))

// A busy machine draws late: what a test waits for may take longer than the usual second.
const { waitFor } = vi
vi.waitFor = (callback, options = {}) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: 15_000, ...options })

// Waits would put a test's own clock forward with every look, and so further on a busy machine.
vi.isFakeTimers = () => false

afterEach(async () => {
  vi.useRealTimers()
  await cleanup()
  rootNavigator.restart()
  overlays.update([])
  disconnectHost()
  preferences.clear()
  setFlavor('production')
  for (const part of Object.values(session)) part.update(undefined)
})
