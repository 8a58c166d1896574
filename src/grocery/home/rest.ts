import { after } from '@/platform/time/timer'

/** Completes when timers have come in time for so long: the phone has nothing to do. After ten seconds it completes anyway. */
export async function rest(pause = 3000): Promise<void> {
  const start = performance.now()
  for (let calm = 0; calm < pause && performance.now() - start < 10_000; ) {
    const asked = performance.now()
    await new Promise<void>((resolve) => after(200, resolve))
    calm = performance.now() - asked < 230 ? calm + 200 : 0
  }
}
