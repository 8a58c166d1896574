import { useEffect, useRef, useState } from 'react'
import { wheelEffects, wheelSounds } from '../base/wheel-files'
import type { WheelKind } from '../base/wheel-kind'
import { useWheelLifecycle } from '../kit/wheel-routes'
import { WheelMotion } from './wheel-motion'

/**
 * Moves a wheel's disc on the screen, with its ticks, and lets its pointer be kicked by them. `spinTo` completes when the
 * disc rests at the sector that was learnt on the way. The spin's time stands still while nobody can see it.
 */
export function useSpinning(wheel: WheelKind, sectors: number) {
  const disc = useRef<HTMLDivElement>(null)
  const pointer = useRef<HTMLDivElement>(null)
  const [spinning] = useState(
    () =>
      new Spinning(
        wheel,
        () => disc.current,
        () => pointer.current,
      ),
  )
  // A spin under way keeps its sectors: the wheel changes only afterwards.
  useEffect(() => spinning.setSectors(sectors), [spinning, sectors])
  useEffect(() => {
    spinning.resume()
    return () => spinning.pause()
  }, [spinning])
  useWheelLifecycle({ onPause: () => spinning.pause(), onResume: () => spinning.resume() })
  return { spinning, disc, pointer }
}

export class Spinning {
  readonly #wheel: WheelKind
  readonly #disc: () => HTMLElement | null
  readonly #pointer: () => HTMLElement | null
  #motion = this.#newMotion(8)
  #sectors = 8
  #rested = () => {}
  #frame: number | undefined
  #lastFrame: number | undefined
  #isPaused = false
  #kick: Animation | undefined

  constructor(wheel: WheelKind, disc: () => HTMLElement | null, pointer: () => HTMLElement | null) {
    this.#wheel = wheel
    this.#disc = disc
    this.#pointer = pointer
  }

  /** Another number of them is another disc. */
  setSectors(sectors: number): void {
    if (sectors === this.#sectors || sectors === 0) return
    this.#sectors = sectors
    this.#motion = this.#newMotion(sectors)
    this.#motion.reset()
  }

  drag(angle: number): void {
    this.#motion.turnBy(angle)
  }

  /** False when the finger was too slow. */
  fling(velocity: number): boolean {
    const isFlung = this.#motion.fling(velocity)
    if (isFlung) this.#run()
    return isFlung
  }

  windUp(): void {
    this.#motion.windUp()
    this.#run()
  }

  spinTo(sector: number): Promise<void> {
    return new Promise((resolve) => {
      this.#rested = resolve
      this.#motion.stopAt(sector)
    })
  }

  reset(): void {
    this.#motion.reset()
  }

  pause(): void {
    this.#isPaused = true
    if (this.#frame !== undefined) cancelAnimationFrame(this.#frame)
    this.#frame = undefined
    this.#lastFrame = undefined
  }

  resume(): void {
    this.#isPaused = false
    this.#run()
  }

  #run(): void {
    if (this.#isPaused || this.#frame !== undefined || !this.#motion.isSpinning) return
    this.#frame = requestAnimationFrame(this.#draw)
  }

  readonly #draw = (now: number): void => {
    const passed = now - (this.#lastFrame ?? now)
    this.#lastFrame = now
    this.#frame = undefined
    // A page that was away or stuck for longer goes on where the buyer saw it last.
    this.#motion.advance(Math.min(passed, longestFrame) / 1000)
    if (!this.#motion.isSpinning) this.#lastFrame = undefined
    this.#run()
  }

  #newMotion(sectors: number): WheelMotion {
    return new WheelMotion({
      sectors,
      onTurn: (angle) => {
        const disc = this.#disc()
        if (disc) disc.style.transform = `rotate(${angle}rad)`
      },
      onTicks: (count, isClockwise) => {
        // Edges that pass between two frames of a slow phone are heard one after the other all the same.
        for (let tick = 0; tick < count; tick++) setTimeout(() => this.#tick(isClockwise), tick * 30)
      },
      onRest: () => this.#rested(),
    })
  }

  #tick(isClockwise: boolean): void {
    void wheelSounds[this.#wheel].play(wheelEffects.tick)
    if (this.#wheel === 'sale') this.#kickPointer(isClockwise ? -30 : 30)
  }

  /** Away from the edge that hits it, and back. */
  #kickPointer(degrees: number): void {
    const frames = [{ transform: 'none' }, { transform: `rotate(${degrees}deg)` }]
    this.#kick ??= this.#pointer()?.animate(frames, { duration: 100, easing: 'ease-out', fill: 'both' })
    const kick = this.#kick
    if (!kick) return
    const { effect } = kick
    if (effect instanceof KeyframeEffect) effect.setKeyframes(frames)
    kick.onfinish = () => {
      kick.onfinish = null
      kick.playbackRate = -1
      kick.play()
    }
    // From where it is: the next edge may come before it is back.
    kick.playbackRate = 1
    kick.play()
  }
}

const longestFrame = 500
