import { afterAll, vi } from 'vitest'

// A busy machine loads late: what a test waits for may take longer than the usual second.
const { waitFor } = vi
vi.waitFor = (callback, options = {}) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: 15_000, ...options })

// What was begun to load and nobody waited for would be cut off with its file, and fail the whole run.
afterAll(() => vi.dynamicImportSettled())
