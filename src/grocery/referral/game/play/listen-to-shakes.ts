/**
 * Tells of every sharp movement of the phone, of which shaking it brings many. iOS asks the buyer first, and only
 * after a tap.
 */
export function listenToShakes(onShake: () => void): () => void {
  const listening = new AbortController()
  const { signal } = listening
  let last: readonly number[] | undefined
  window.addEventListener(
    'devicemotion',
    ({ accelerationIncludingGravity: now }) => {
      if (!now) return
      const sample = [now.x ?? 0, now.y ?? 0, now.z ?? 0]
      const changes = sample.map((value, axis) => Math.abs(value - (last?.[axis] ?? value)))
      last = sample
      if (Math.max(...changes) > threshold) onShake()
    },
    { signal },
  )
  window.addEventListener('click', () => void askPermission(), { signal, once: true })
  void askPermission()
  return () => listening.abort()
}

/** In metres per second squared. */
const threshold = 2

async function askPermission(): Promise<void> {
  const motion = 'DeviceMotionEvent' in window ? DeviceMotionEvent : {}
  if (!('requestPermission' in motion) || typeof motion.requestPermission !== 'function') return
  // Refused without a tap, and by buyers who don't want it.
  await Promise.resolve(motion.requestPermission()).catch(() => {})
}
