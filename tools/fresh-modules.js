import { vi } from 'vitest'

// The tests in Node share their processes, which takes a quarter of the time; each file still gets modules of its own.
vi.resetModules()
