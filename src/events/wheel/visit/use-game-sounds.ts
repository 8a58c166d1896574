import { useEffect } from 'react'
import { useNavigator } from '@/platform/navigation/use-route'
import { wheelSounds } from '../base/wheel-files'
import type { WheelKind } from '../base/wheel-kind'
import { useWheelLifecycle } from '../kit/wheel-routes'

/** Lets a wheel's sounds rest while something else covers the game, and ends them when the buyer leaves it. */
export function useGameSounds(wheel: WheelKind, { music }: { music?: string } = {}): void {
  const navigator = useNavigator()
  const sounds = wheelSounds[wheel]
  useEffect(() => {
    if (music) void sounds.playMusic(music)
    return () => {
      if (music) sounds.stop(music)
      const isPlayed = navigator.state.some(({ name }) => name === 'wheelLanding')
      if (!isPlayed) sounds.release()
    }
  }, [sounds, music, navigator])
  useWheelLifecycle({ onPause: () => sounds.pause(), onResume: () => sounds.resume() })
}
