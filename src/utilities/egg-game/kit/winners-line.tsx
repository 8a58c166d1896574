/*
 * Runs the winners' messages across a strip, one batch after another. `Winners` fetches a batch
 * and raises `round`; the new round starts an animation here, and the end of that animation asks
 * for the next batch.
 */
import { useEffect, useRef } from 'react'
import { wantsLessMotion } from '@/platform/device/less-motion'
import { useIsActive } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { letters } from './letters'
import { Winners } from './winners'

/** Tells who has won, from right to left: three seconds for each. */
export function WinnersLine() {
  const winners = useOwnBloc(() => new Winners())
  const { lines, round } = useBloc(winners)
  const isActive = useIsActive()
  const line = useRef<HTMLParagraphElement>(null)
  useEffect(() => void winners.next(), [winners])

  useEffect(() => {
    // Round 0 has no lines yet. On an inactive page or with less motion wanted nothing runs, so no
    // `onfinish` comes and no further batch is asked for.
    if (round === 0 || !isActive || wantsLessMotion()) return
    // The shift is the paragraph's own full width, and five lines take 5 * 3000 = 15000 ms.
    const run = line.current?.animate([{ transform: 'translateX(0)' }, { transform: 'translateX(-100%)' }], {
      duration: lines.length * 3000,
      fill: 'forwards',
    })
    // `next()` raises `round` even when the same lines come again, and that restarts this effect.
    if (run) run.onfinish = () => void winners.next()
    // A cancelled animation doesn't fire `onfinish`, so leaving the page asks for nothing.
    return () => run?.cancel()
  }, [winners, lines, round, isActive])

  return (
    <div className="flex h-50 min-w-0 grow items-center overflow-hidden rounded-full border-2 border-[#ffdd5e] bg-[#fff3d6] px-16">
      <div className="w-full overflow-hidden mask-x-from-90% motion-reduce:overflow-x-auto">
        <p ref={line} className={`w-max whitespace-pre pl-150 text-12 text-[#961818] ${letters.text}`}>
          {lines.join('\u2003\u2003\u2003')}
        </p>
      </div>
    </div>
  )
}
