import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { after } from '@/platform/time/timer'
import { easeInOut, Motion } from './motion'

export type AssistantPosition = 'left' | 'right'

export interface AssistantScreen {
  width: number
  height: number
  /** What the phone keeps for itself at the upper and lower edge. */
  top: number
  bottom: number
}

interface Speed {
  x: number
  y: number
}

/**
 * Where the assistant's button is: it rests at a side, follows the finger, can be put half off the screen, and goes
 * there by itself while the page scrolls.
 */
export class AssistantPlace {
  /** Of the button's left edge from the screen's, and of its lower edge from the screen's end. */
  readonly x = new Motion()
  readonly y = new Motion()
  readonly position = new Cubit<AssistantPosition>('right')
  /** The button begins to go off the screen. */
  readonly wentOverEdge = new Signal()
  readonly rested = new Signal()
  #screen: AssistantScreen = { width: 0, height: 0, top: 0, bottom: 0 }
  /** The side where the present move ends. */
  #next: AssistantPosition | undefined
  #isOverEdge = false
  #isButtonSettling = false
  /** The buyer wants it out of the way: scrolling doesn't bring it back. */
  #isHiddenByUser = false
  #isDragStartedHidden = false
  #stopWaiting = () => {}

  constructor() {
    this.x.changed.listen(() => this.#watchEdges())
    this.x.arrived.listen(() => this.#settle())
  }

  /** Half off the screen, or on the way there. */
  get isButtonHidden(): boolean {
    return this.hidingAt(this.x.target) > 0.99
  }

  get isAtRest(): boolean {
    return Math.abs(this.x.place - this.#restOf(this.position.state)) < 0.5
  }

  /** How far the button has gone off the screen, from 0 to 1. */
  hidingAt(x: number): number {
    return Math.abs(this.#beyondEdge(x))
  }

  /** Follows the screen's size. The first one gives the button its place, `raised` above the usual one. */
  setScreen(screen: AssistantScreen, raised: number): void {
    const { height } = this.#screen
    const wasHidden = height > 0 && this.isButtonHidden
    const y = height > 0 ? (this.y.place / height) * screen.height : screen.bottom + usualHeight + raised
    this.#screen = screen
    const side = this.position.state
    this.x.jumpTo(wasHidden ? this.#edgeOf(side) : this.#restOf(side))
    this.y.jumpTo(this.#within(y))
  }

  animateVerticalByOffset(distance: number): void {
    this.y.moveTo(this.#within(this.y.place + distance))
  }

  /** Gives a menu of this height its room above the button. */
  makeRoom(menuHeight: number): void {
    const { height, top, bottom } = this.#screen
    const lowest = bottom + usualHeight
    const highest = Math.max(height - top - menuHeight - 84, lowest)
    const target = Math.min(Math.max(this.y.place, lowest), highest)
    if (target !== this.y.place) this.y.moveTo(target, { easing: easeInOut })
  }

  onButtonPanStart(): void {
    this.#stopWaiting()
    this.#next = undefined
    this.#isDragStartedHidden = this.isButtonHidden
  }

  onButtonPanUpdate(moved: Speed): void {
    this.x.jumpTo(Math.min(Math.max(this.x.place + moved.x, hiddenLeft), this.#edgeOf('right')))
    this.y.jumpTo(this.#within(this.y.place - moved.y))
  }

  /** Lets go of the button at a speed in pixels a second: it flies off, slides to a side or goes to the nearer one. */
  onButtonPanEnd(speed: Speed): void {
    this.#isButtonSettling = true
    const { width, height } = this.#screen
    // Screens a second.
    const across = speed.x / width
    const along = speed.y / height
    const fast = Math.abs(across)
    if (fast > 10) this.#fling(across, along)
    else if (fast > (this.#isDragStartedHidden ? 3 : 1) && fast > Math.abs(along))
      this.#autoSlide(across, along)
    else this.#drop(speed)
  }

  /** The hidden button was tapped. */
  comeBack(): void {
    this.#isButtonSettling = true
    this.#animateToInitialPosition(this.position.state)
  }

  onStartScroll(): void {
    this.#stopWaiting()
    if (this.#screen.width === 0 || this.isButtonHidden) return
    this.#isButtonSettling = false
    this.#animateToEdge(this.position.state)
  }

  onEndScroll(): void {
    this.#stopWaiting()
    if (this.#isHiddenByUser || !this.#isOverEdge) return
    this.#stopWaiting = after(500, () => this.#animateToInitialPosition(this.position.state))
  }

  dispose(): void {
    this.#stopWaiting()
    this.x.dispose()
    this.y.dispose()
  }

  /** Across the whole screen, whatever the speed. */
  #fling(across: number, along: number): void {
    const part = 4 / Math.abs(across)
    this.x.glide(across * part * (this.#edgeOf('right') - hiddenLeft), 0.02, this.#room)
    this.y.glide(-along * part * this.#screen.height, 0.02, this.#band)
  }

  #drop(speed: Speed): void {
    const x = this.x.place
    const beyond = this.#beyondEdge(x)
    const isPulledOut = this.#isDragStartedHidden && beyond * speed.x < 0
    if (this.isButtonHidden) {
      this.#settle()
      this.#glideUp(-speed.y / 2)
    } else if (isPulledOut) {
      this.#animateToInitialPosition(this.position.state)
    } else if (this.#pixelsBeyondEdge(x) > 8) {
      this.#animateToEdge(beyond < 0 ? 'left' : 'right')
    } else {
      this.#animateToInitialPosition(x + half > this.#screen.width / 2 ? 'right' : 'left')
      this.#glideUp(-speed.y / 2)
    }
  }

  #autoSlide(across: number, along: number): void {
    const { width, height } = this.#screen
    const x = this.x.place
    const side = across > 0 ? 'right' : 'left'
    const isAtEdge = side === 'right' ? width - (x + 2 * half) < 16 : x < 16
    if (isAtEdge) {
      this.#animateToEdge(side)
      this.#glideUp((-along * height) / 4)
    } else {
      const rise = ((-along / Math.abs(across)) * (width - x)) / height
      const duration = Math.min(Math.floor(Math.abs(rise) * 300) + 250, 600)
      this.y.moveTo(this.#within(this.y.place + rise * height), { duration })
      this.#animateToInitialPosition(side, duration)
    }
  }

  #glideUp(speed: number): void {
    this.y.glide(speed, 0.04, this.#band)
  }

  #animateToInitialPosition(side: AssistantPosition, duration = 250): void {
    this.x.moveTo(this.#restOf(side), { duration })
    this.#next = side
  }

  #animateToEdge(side: AssistantPosition): void {
    this.#next = undefined
    this.x.moveTo(this.#edgeOf(side))
  }

  #watchEdges(): void {
    const beyond = this.#beyondEdge(this.x.target)
    if (beyond !== 0) this.position.update(beyond < 0 ? 'left' : 'right')
    const isNew = beyond !== 0 && !this.#isOverEdge
    this.#isOverEdge = beyond !== 0
    if (isNew) this.wentOverEdge.send()
  }

  #settle(): void {
    if (this.#next) this.position.update(this.#next)
    this.#next = undefined
    if (this.#isButtonSettling) this.#isHiddenByUser = this.isButtonHidden
    this.#isButtonSettling = false
    this.rested.send()
  }

  /** From -1, hidden at the left, to 1, hidden at the right; 0 within the screen. */
  #beyondEdge(x: number): number {
    const beyond = this.#pixelsBeyondEdge(x)
    return x <= 0 ? beyond / hiddenLeft : beyond / 40
  }

  #pixelsBeyondEdge(x: number): number {
    return x <= 0 ? -x : Math.max(x - (this.#screen.width - 68), 0)
  }

  #restOf(side: AssistantPosition): number {
    return side === 'left' ? 6 : this.#screen.width - 80
  }

  #edgeOf(side: AssistantPosition): number {
    return side === 'left' ? hiddenLeft : this.#screen.width - 28
  }

  get #room(): readonly [number, number] {
    return [hiddenLeft, this.#edgeOf('right')]
  }

  /** All of the button stays between the phone's own bars. */
  get #band(): readonly [number, number] {
    const { height, top, bottom } = this.#screen
    return [bottom + 16, Math.max(height - top - 52, bottom + 16)]
  }

  #within(y: number): number {
    const [lowest, highest] = this.#band
    return Math.min(Math.max(y, lowest), highest)
  }
}

const hiddenLeft = -45
/** Of the button with the air around it. */
const half = 45
/** Above the payment bar. */
const usualHeight = 78
