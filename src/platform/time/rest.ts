import { pause } from './timer'

/** Completes when timers have come in time for so long: the phone has nothing to do. After ten seconds it completes anyway. */
export async function rest(calmTime = 3000): Promise<void> {
  const start = performance.now()
  for (let calm = 0; calm < calmTime && performance.now() - start < 10_000; ) {
    const asked = performance.now()
    await pause(200)
    calm = performance.now() - asked < 230 ? calm + 200 : 0
  }
}
