import { ShakeMeter } from './shake-meter'

/** Tells of every fifth of a second in which the phone is shaken. iOS asks the buyer first, and only after a tap. */
export function listenToShakes(onShake: () => void): () => void {
  const listening = new AbortController()
  const { signal } = listening
  const meter = new ShakeMeter()
  window.addEventListener(
    'devicemotion',
    ({ accelerationIncludingGravity: now }) => {
      if (now && meter.read([now.x ?? 0, now.y ?? 0, now.z ?? 0], Date.now())) onShake()
    },
    { signal },
  )
  window.addEventListener('click', () => void askPermission(), { signal, once: true })
  void askPermission()
  return () => listening.abort()
}

async function askPermission(): Promise<void> {
  const motion = 'DeviceMotionEvent' in window ? DeviceMotionEvent : {}
  if (!('requestPermission' in motion) || typeof motion.requestPermission !== 'function') return
  // Refused without a tap, and by buyers who don't want it.
  await Promise.resolve(motion.requestPermission()).catch(() => {})
}
