/** A reading of the phone's accelerometer on its three axes, in metres per second squared. */
export type Acceleration = readonly [x: number, y: number, z: number]

/**
 * Measures for how long a phone is shaken. Some phones tell of their movement every 16 milliseconds, others every 200: what
 * counts is each fifth of a second in which it has moved sharply.
 */
export class ShakeMeter {
  #last: Acceleration | undefined
  #reference: Acceleration | undefined
  #end = 0
  #isCounted = false

  /** True once for each fifth of a second. The time is in milliseconds. */
  read(now: Acceleration, time: number): boolean {
    if (time >= this.#end) {
      this.#reference = this.#last ?? now
      this.#end = time + 200
      this.#isCounted = false
    }
    this.#last = now
    if (this.#isCounted) return false
    this.#isCounted = now.some((value, axis) => Math.abs(value - (this.#reference?.[axis] ?? value)) > 2)
    return this.#isCounted
  }
}
