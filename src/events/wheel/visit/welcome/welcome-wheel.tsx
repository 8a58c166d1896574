/*
 * Turns the welcome's disc with the Web Animations API. The stage, and a timer on leaving, choose
 * one of three motions, and an effect plays its list of animations on the disc. A change of motion
 * cancels the old list before the new one starts.
 */
import { useEffect, useRef, useState } from 'react'
import { wantsLessMotion } from '@/platform/device/less-motion'
import { after } from '@/platform/time/timer'
import type { WheelKind } from '../../base/wheel-kind'
import { WheelPicture } from '../../kit/wheel-picture'
import { introDuration, type WelcomeStage } from './use-welcome'

/** Swings to and fro, turns fast while the game is asked for, and slows down on the way into it. It fills a square. */
export function WelcomeWheel({ wheel, stage }: { wheel: WheelKind; stage: WelcomeStage }) {
  const disc = useRef<HTMLDivElement>(null)
  const [isSlowing, setIsSlowing] = useState(false)
  useEffect(() => {
    // The disc turns fast for another 800 ms, then slows down during the 800 ms in which the page
    // moves it to its place.
    if (stage === 'leaving') return after(introDuration / 2, () => setIsSlowing(true))
  }, [stage])
  const motion = isSlowing ? 'slow' : stage === 'waiting' ? 'idle' : 'fast'

  useEffect(() => {
    // The disc stands still at every stage then; the stages themselves go on as usual.
    if (wantsLessMotion()) return
    const running = motions[wheel][motion].map(({ turns, ...timing }) =>
      disc.current?.animate(
        turns.map(([turn, offset]) => ({ transform: `rotate(${turn}turn)`, offset })),
        timing,
      ),
    )
    // Endless animations would otherwise run on beneath the next motion.
    return () => {
      for (const animation of running) animation?.cancel()
    }
  }, [wheel, motion])

  return (
    <div ref={disc} className="size-full will-change-transform">
      <WheelPicture wheel={wheel} name="graphic_elements/wc_vong_quay.png" className="size-full" />
    </div>
  )
}

interface Turning extends KeyframeAnimationOptions {
  /** Turns, and the part of the time after which they are reached. */
  turns: readonly (readonly [turn: number, at: number])[]
}

/**
 * With whole turns the end looks like the beginning, so a repetition shows no jump.
 */
const round = (turns: number): Turning['turns'] => [
  [0, 0],
  [turns, 1],
]

/**
 * Every second run goes backwards, so the swing needn't end at the angle where it began.
 */
const swing: Turning = {
  duration: 12_000,
  iterations: Infinity,
  direction: 'alternate',
  turns: [
    [0.42, 0],
    [0.88, 0.058],
    [0.87, 0.067],
    [0.92, 0.092],
    [0.02, 0.217],
    [-0.88, 0.333],
    [-1, 0.39],
    [-0.57, 0.522],
    [-0.99, 0.611],
    [-0.93, 0.645],
    [-1.15, 0.7],
    [-0.72, 0.773],
    [-1.54, 0.895],
    [-0.29, 1],
  ],
}

/** Those further down take over when their time has come. */
const moved = {
  fast: [
    { turns: round(4), duration: 2000, easing: 'ease-in' },
    { turns: round(4), duration: 2100, delay: 2000, iterations: Infinity },
  ],
  slow: [{ turns: round(1), duration: introDuration / 2, easing: 'ease-out' }],
} satisfies Record<string, Turning[]>

/**
 * The wheel with missions rests until it is asked to turn: an empty list plays nothing.
 */
const motions: Record<WheelKind, Record<'idle' | 'fast' | 'slow', Turning[]>> = {
  sale: { idle: [swing], ...moved },
  missions: { idle: [], ...moved },
}
