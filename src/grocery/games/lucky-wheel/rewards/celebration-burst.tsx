import { useEffect } from 'react'
import { Confetti } from '@/common/ui/motion/confetti'
import { useCelebration } from '../../use-celebration'

/** Confetti from both upper corners, as soon as the page stands there. */
export function CelebrationBurst() {
  const { isCelebrating, celebrate } = useCelebration()
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(celebrate, [])
  return (
    <div aria-hidden="true" className="pointer-events-none absolute inset-0 z-1 overflow-hidden">
      {['-left-[35%]', 'left-[35%]'].map((place) => (
        <div key={place} className={`absolute inset-y-0 w-full ${place}`}>
          <Confetti isPlaying={isCelebrating} count={20} height={0.08} />
        </div>
      ))}
    </div>
  )
}
