/**
 * Turns the wheel: at once and for as long as the server is asked, then out onto the part that it has drawn. The browser
 * runs the whole movement by itself, so that it stays smooth whatever else the page does.
 */
export class LuckyWheelController {
  #face: HTMLElement | null = null
  #cruise: Animation | undefined
  #stopping: Animation | undefined

  readonly attach = (face: HTMLElement | null): void => {
    this.#face = face
  }

  start(): void {
    this.reset()
    const frames = { transform: ['rotate(0turn)', `rotate(${cruise.turns}turn)`] }
    this.#cruise = this.#face?.animate(frames, { duration: cruise.duration, iterations: Infinity })
  }

  /**
   * Lets the wheel run out from its next whole turn on. Completes when it rests; false when it was reset before, or has
   * no such part.
   */
  async stop(index: number, totalParts: number): Promise<boolean> {
    const running = this.#cruise
    if (!running || !this.#face || this.#stopping || index < 0 || index >= totalParts) return false
    const angle = restingAngle(index, totalParts)
    const frames = Array.from({ length: steps + 1 }, (_, step) => ({
      transform: `rotate(${stoppingAngle(step / steps, angle)}rad)`,
    }))
    const stopping = this.#face.animate(frames, { duration: stopDuration, fill: 'forwards' })
    this.#stopping = stopping
    try {
      await running.ready
      // A time would set it going again.
      if (this.#stopping !== stopping) return false
      // Both share one clock: there is no frame between them in which the wheel would stand or leap.
      const cycles = Math.ceil(Number(running.currentTime) / cruise.duration)
      stopping.startTime = Number(running.startTime) + cycles * cruise.duration
      await stopping.finished
      return true
    } catch {
      return false
    }
  }

  /** Back to where it stood first, at once. */
  reset(): void {
    this.#cruise?.cancel()
    this.#stopping?.cancel()
    this.#cruise = undefined
    this.#stopping = undefined
  }
}

/** Milliseconds, and whole turns in them. */
const cruise = { duration: 2000, turns: 4 }
const stopDuration = 4000
/** Thirty a second; between them the browser turns evenly. */
const steps = 120

/** Clockwise, in radians. The pointer rests off the middle of the part, but never near the next one. */
export function restingAngle(index: number, totalParts: number, random = Math.random()): number {
  const part = (2 * Math.PI) / totalParts
  return (totalParts - index) * part + (random * part) / 2.2
}

/**
 * How far the wheel has turned at a share of its way out: it begins as fast as it was, and ends without a jerk after
 * four turns more and the resting angle.
 */
export function stoppingAngle(share: number, angle: number): number {
  const turns = (cruise.turns * stopDuration) / cruise.duration
  const slow = (share / 2) * Math.sin((Math.PI * share) / 2)
  return share * 2 * Math.PI * turns * (1 - slow) + angle * (1 - (1 - share) ** 2)
}
