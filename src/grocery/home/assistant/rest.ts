import { after } from '@/platform/time/timer'

/** Completes when timers have come in time for three seconds: the phone has nothing to do. After ten it completes anyway. */
export async function rest(): Promise<void> {
  const start = performance.now()
  for (let calm = 0; calm < 15 && performance.now() - start < 10_000; ) {
    const asked = performance.now()
    await new Promise<void>((resolve) => after(200, resolve))
    calm = performance.now() - asked < 230 ? calm + 1 : 0
  }
}
