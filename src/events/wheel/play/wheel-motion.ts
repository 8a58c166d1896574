interface WheelMotionOptions {
  /** How many sectors the disc has, the first one at the top while it stands at 0. */
  sectors: number
  /** Told the disc's angle whenever that changes: clockwise, in radians, whole turns included. */
  onTurn: (angle: number) => void
  /** How many edges of sectors have passed the pointer since the last time, and which way. */
  onTicks: (count: number, isClockwise: boolean) => void
  /** The disc rests on the sector where it had to stop. */
  onRest: () => void
}

/** A stretch of a spin: how far the disc has turned after some seconds of it. */
interface Stretch {
  seconds: number
  turned: (seconds: number) => number
}

/**
 * How a wheel's disc moves: with a finger, or in a spin whose end is learnt on the way. A spin slows down to a steady
 * pace, keeps that until it knows where to stop, and brakes into that sector.
 *
 * Every angle follows from the spin's own time, which `advance` moves on. However seldom that happens, the disc is where
 * it has to be, and rests where it has to.
 */
export class WheelMotion {
  readonly #options: WheelMotionOptions
  #angle = 0
  /** 1 is clockwise. */
  #way: 1 | -1 = 1
  /** What is still to come after the present stretch, except for the steady one and the braking. */
  #next: Stretch[] = []
  #stretch: Stretch | undefined
  /** Where the present stretch began, and for how long it has lasted. */
  #start = 0
  #elapsed = 0
  #phase: 'resting' | 'running' | 'steady' | 'braking' = 'resting'
  #target: number | undefined

  constructor(options: WheelMotionOptions) {
    this.#options = options
  }

  get angle(): number {
    return this.#angle
  }

  get isSpinning(): boolean {
    return this.#phase !== 'resting'
  }

  /** The sector at the pointer. */
  get sector(): number {
    return modulo(-this.#edge(this.#angle), this.#options.sectors)
  }

  /** Moves with a finger. */
  turnBy(angle: number): void {
    if (!this.isSpinning) this.#turnTo(this.#angle + angle)
  }

  /** Starts as a finger lets the disc go, in pixels a second; below 0 against the clock. False when that is too slow. */
  fling(velocity: number): boolean {
    if (this.isSpinning || Math.abs(velocity) <= slowestFling) return false
    this.#begin(velocity < 0 ? -1 : 1, [slowing(Math.abs(velocity))])
    return true
  }

  /** Starts by itself, with one turn to get going. */
  windUp(): void {
    if (!this.isSpinning) this.#begin(1, [windingUp, slowing(ordinaryFling)])
  }

  /** Tells a spin where to end: soon after it has become steady. */
  stopAt(sector: number): void {
    if (!this.isSpinning || this.#target !== undefined) return
    this.#target = sector
    if (this.#phase === 'steady') this.#stretch = steady(this.#elapsed + 1)
  }

  /** Lets so many seconds of a spin pass. */
  advance(seconds: number): void {
    if (!this.#stretch) return
    this.#elapsed += seconds
    while (this.#stretch && this.#elapsed >= this.#stretch.seconds) {
      const ended: Stretch = this.#stretch
      this.#elapsed -= ended.seconds
      this.#start += this.#way * ended.turned(ended.seconds)
      this.#stretch = this.#follow()
    }
    const turned = this.#stretch?.turned(this.#elapsed) ?? 0
    this.#turnTo(this.#start + this.#way * turned)
    if (this.#stretch) return
    this.#target = undefined
    this.#phase = 'resting'
    this.#options.onRest()
  }

  /** Back to where the disc stood first, at once and without a sound. */
  reset(): void {
    this.#stretch = undefined
    this.#target = undefined
    this.#phase = 'resting'
    this.#angle = 0
    this.#options.onTurn(0)
  }

  #begin(way: 1 | -1, [first, ...next]: [Stretch, ...Stretch[]]): void {
    this.#way = way
    this.#start = this.#angle
    this.#elapsed = 0
    this.#stretch = first
    this.#next = next
    this.#target = undefined
    this.#phase = 'running'
  }

  #follow(): Stretch | undefined {
    const next = this.#next.shift()
    if (next) return next
    if (this.#phase === 'running') {
      this.#phase = 'steady'
      return steady(this.#target === undefined ? Number.POSITIVE_INFINITY : 1)
    }
    if (this.#phase === 'steady') {
      this.#phase = 'braking'
      return braking(this.#distanceToRest())
    }
    return undefined
  }

  /** One turn at least, and then to some place well inside of the sector. */
  #distanceToRest(): number {
    const { sectors } = this.#options
    const sector = circle / sectors
    const room = Math.max(0, sector / 2 - distanceFromEdge)
    const place = -(this.#target ?? 0) * sector + (Math.random() * 2 - 1) * room
    return circle + modulo(this.#way * (place - this.#start), circle)
  }

  #turnTo(angle: number): void {
    const passed = this.#edge(angle) - this.#edge(this.#angle)
    this.#angle = angle
    this.#options.onTurn(angle)
    if (passed !== 0) this.#options.onTicks(Math.abs(passed), passed > 0)
  }

  /** How many edges have passed the pointer until an angle, counted from where the disc stood first. */
  #edge(angle: number): number {
    return Math.floor((angle * this.#options.sectors) / circle + 0.5)
  }
}

/**
 * What a finger's release gives the disc: its speed along the rim, in pixels a second, where `x` and `y` say on which
 * side of the middle it was.
 */
export function speedAlongRim(
  { x, y }: { x: number; y: number },
  velocity: { x: number; y: number },
): number {
  return (velocity.x * (y > 0 ? -1 : 1) + velocity.y * (x > 0 ? 1 : -1)) / 2
}

const circle = 2 * Math.PI

/** Pixels a second: flings below don't count, and the others are made neither too slow nor too fast. */
const slowestFling = 300
const flings = { least: 1100, most: 2100 }

/** Radians a second. */
const steadySpeed = 4
const distanceFromEdge = (3 * Math.PI) / 180

/** Once around, from rest to the speed of an ordinary fling. */
const ordinaryFling = 1550
const windingUp: Stretch = {
  seconds: 0.85,
  turned(seconds) {
    const share = seconds / this.seconds
    const endSpeed = (ordinaryFling / 1000) * this.seconds
    return circle * share ** 2 * (3 - endSpeed + (endSpeed - 2) * share)
  },
}

const steady = (seconds: number): Stretch => ({ seconds, turned: (passed) => steadySpeed * passed })

/** Three turns, from a fling's speed down to the steady one. */
function slowing(velocity: number): Stretch {
  const speed = (Math.min(Math.max(velocity, flings.least), flings.most) * circle) / 1000
  const way = 3 * circle
  const acceleration = (steadySpeed ** 2 - speed ** 2) / (2 * way)
  return {
    seconds: (2 * way) / (speed + steadySpeed),
    turned: (seconds) => speed * seconds + (acceleration * seconds ** 2) / 2,
  }
}

/** From the steady speed to none. */
const braking = (way: number): Stretch => ({
  seconds: (2 * way) / steadySpeed,
  turned: (seconds) => steadySpeed * seconds - (steadySpeed * seconds) ** 2 / (4 * way),
})

const modulo = (value: number, by: number) => ((value % by) + by) % by
