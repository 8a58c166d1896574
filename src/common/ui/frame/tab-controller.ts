import { type TweenTiming, tween } from '@/common/ui/scroll/tween'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'

export interface ChosenTab {
  index: number
  previousIndex: number
  /** A tap or a call moves the pages; once they stand, listeners hear a second time. A swipe tells only then. */
  isChanging: boolean
}

/** Keeps a bar of tabs and its pages in step. */
export class TabController extends Cubit<ChosenTab> {
  readonly length: number
  /** Sent on every frame in which `position` has changed. */
  readonly moved = new Signal()
  #position: number
  /** Ends a movement at once, where it was going. */
  #finish: (() => void) | undefined

  constructor(length: number, initialIndex = 0) {
    const index = Math.min(Math.max(initialIndex, 0), Math.max(length - 1, 0))
    super({ index, previousIndex: index, isChanging: false })
    this.length = length
    this.#position = index
  }

  get index(): number {
    return this.state.index
  }

  /** 1.5 is half-way between the second and the third tab. */
  get position(): number {
    return this.#position
  }

  /** Where the pages stand. On the way across several tabs only the last step is shown. */
  get pagePosition(): number {
    const { index, previousIndex, isChanging } = this.state
    const steps = index - previousIndex
    if (!isChanging || Math.abs(steps) < 2) return this.#position
    return index - Math.sign(steps) * ((index - this.#position) / steps)
  }

  /** Goes to a tab. One that doesn't exist, or is chosen already, changes nothing. */
  animateTo(index: number, timing: TweenTiming = { duration: 300, easing: 'ease' }): void {
    if (index === this.index || !Number.isInteger(index) || index < 0 || index >= this.length) return
    this.finish()
    this.update(({ index: previousIndex }) => ({ index, previousIndex, isChanging: true }))
    this.#run(index, timing, () => this.update((chosen) => ({ ...chosen, isChanging: false })))
  }

  /** Moves the pages under a finger, at most to the next tab. */
  drag(position: number): void {
    const { index, length } = this
    this.#move(Math.min(Math.max(position, index - 1, 0), index + 1, length - 1))
  }

  /** Lets the pages run on to a tab, which is chosen when they stand. */
  release(index: number): void {
    this.#run(index, { duration: 250, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' }, () => {
      if (index !== this.index) this.update({ index, previousIndex: this.index, isChanging: false })
    })
  }

  /** Ends the movement under way. */
  finish(): void {
    this.#finish?.()
  }

  #run(index: number, timing: TweenTiming, onEnd: () => void): void {
    const from = this.#position
    const end = () => {
      stop()
      this.#finish = undefined
      this.#move(index)
      onEnd()
    }
    let stop = () => {}
    this.#finish = end
    stop = tween(timing, (progress) => {
      if (progress === 1) end()
      else this.#move(from + (index - from) * progress)
    })
  }

  #move(position: number): void {
    if (position === this.#position) return
    this.#position = position
    this.moved.send()
  }
}
