/*
 * Delays its children behind a picture of the opened egg, in three phases driven by two timers.
 * The egg stands alone at first, then fades out while the children fade in, and is finally
 * removed. The children aren't mounted before the second phase, so their own entrance animations
 * and effects start there.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { FadeIn } from '@/common/ui/motion/appear'
import { after } from '@/platform/time/timer'
import { letters } from '../kit/letters'
import { PackPicture } from '../kit/pack-picture'
import { EggPicture } from './egg-picture'

/** Shows the opened egg for a moment, and then what was in it. Taps meant for the egg don't reach that. */
export function Suspense({ children }: { children: ReactNode }) {
  const [phase, setPhase] = useState<'waiting' | 'appearing' | 'shown'>('waiting')
  useEffect(() => {
    // The gap of 3000 - 2250 = 750 ms equals both fades. Change one and the egg is cut off early
    // or lingers, and `inert` no longer ends with the fade.
    const stops = [after(2250, () => setPhase('appearing')), after(3000, () => setPhase('shown'))]
    return () => {
      // Stops whichever timer is still pending when the view goes away early.
      for (const stop of stops) stop()
    }
  }, [])
  return (
    <>
      {phase !== 'shown' && (
        <div
          className={`absolute inset-0 flex flex-col items-center justify-center gap-30 transition-opacity duration-750 ease-in-out ${phase === 'appearing' ? 'opacity-0' : ''}`}
        >
          <PackPicture
            name="eb_prepare_win_title.png"
            alt="Trứng mở rồi!"
            className="w-full"
            instead={<p className={`text-[36px] text-[#ffe45c] ${letters.title}`}>Trứng mở rồi!</p>}
          />
          <PackPicture name="eb_win_voucher.png" className="w-full" instead={<EggPicture cracks={3} />} />
        </div>
      )}
      {phase !== 'waiting' && (
        <div inert={phase === 'appearing'} className="absolute inset-0">
          <FadeIn duration={750}>
            <div className="absolute inset-0 flex flex-col items-center justify-center">{children}</div>
          </FadeIn>
        </div>
      )}
    </>
  )
}
