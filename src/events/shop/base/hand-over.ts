import { Throttling } from '@/platform/time/throttling'

const taps = new Throttling(1000)

/** Opens something of the app's. That takes a moment to cover the page: a second tap until then would open it twice. */
export const handOver = (open: () => unknown): void => void taps.throttle(open)
