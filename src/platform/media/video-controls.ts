import { Cubit } from '../state/cubit'
import { after } from '../time/timer'
import type { VideoController } from './video-controller'

/** What the viewer did with the controls. The last two tell the shape that the screen had. */
export type ControlEvent = 'PLAY' | 'PAUSE' | 'EXPAND' | 'COLLAPSE'

/** The looks of the phone's system, which differ a little in what they do. */
export type ControlStyle = 'material' | 'cupertino'

export interface VideoControlsOptions {
  controller: VideoController
  style: ControlStyle
  /** Plays as soon as the controls are there. */
  autoStart: boolean
  onUserControl: (event: ControlEvent) => void
  /** Goes to the full-screen page and back, or leaves it. */
  onExpandCollapse: () => Promise<void>
}

/** What the buttons over a video do, and when they are to be seen. */
export class VideoControls extends Cubit<{ isHidden: boolean; isDragging: boolean }> {
  readonly #options: VideoControlsOptions
  #latestVolume: number | undefined
  #stopHiding = () => {}
  #stopShowing = () => {}

  constructor(options: VideoControlsOptions) {
    super({ isHidden: true, isDragging: false })
    this.#options = options
  }

  /** Begins with the video as it is found: one that plays is paused, unless it was to start, a paused one left. */
  start(): void {
    const { controller, autoStart } = this.#options
    if (controller.state.isPlaying || autoStart) {
      this.#hideLater()
      this.playPause()
    }
    this.#stopShowing = after(200, () => this.#setHidden(false))
  }

  playPause(): void {
    const { controller, onUserControl } = this.#options
    if (!controller.state.isPlaying) {
      this.#showForAWhile()
      void this.#play()
      return
    }
    this.#stay()
    controller.pause()
    onUserControl('PAUSE')
  }

  mute(): void {
    const { controller } = this.#options
    const { volume } = controller.state
    this.#showForAWhile()
    if (volume > 0) this.#latestVolume = volume
    controller.setVolume(volume > 0 ? 0 : (this.#latestVolume ?? 0.5))
  }

  async expandCollapse(): Promise<void> {
    const { onUserControl, onExpandCollapse } = this.#options
    this.#setHidden(true)
    onUserControl(innerWidth > innerHeight ? 'COLLAPSE' : 'EXPAND')
    await onExpandCollapse()
    if (!this.isDisposed) this.#stopShowing = after(300, () => this.#showForAWhile())
  }

  /** Goes on or back by so many milliseconds, within the video. */
  skip(milliseconds: number): void {
    const { controller } = this.#options
    const { position, duration } = controller.state
    this.#showForAWhile()
    controller.seekTo(Math.min(Math.max(0, position + milliseconds), duration))
  }

  /** A tap beside the buttons. */
  tapPicture(): void {
    const { controller, style } = this.#options
    if (controller.state.isPlaying) this.#showForAWhile()
    else if (style === 'cupertino') this.#stay()
    else {
      this.playPause()
      this.#setHidden(true)
    }
  }

  dragStart(): void {
    this.#stopHiding()
    this.update((state) => ({ ...state, isDragging: true }))
  }

  dragEnd(): void {
    this.update((state) => ({ ...state, isDragging: false }))
    this.#hideLater()
  }

  override dispose(): void {
    super.dispose()
    this.#stopHiding()
    this.#stopShowing()
  }

  async #play(): Promise<void> {
    const { controller, style, onUserControl } = this.#options
    if (style === 'cupertino') onUserControl('PLAY')
    if (!controller.state.isInitialized) await controller.initialize()
    if (this.isDisposed) return
    void controller.play()
    if (style === 'material') onUserControl('PLAY')
  }

  #showForAWhile(): void {
    this.#stay()
    this.#hideLater()
  }

  #stay(): void {
    this.#stopHiding()
    this.#setHidden(false)
  }

  #hideLater(): void {
    this.#stopHiding()
    this.#stopHiding = after(3000, () => this.#setHidden(true))
  }

  #setHidden(isHidden: boolean): void {
    this.update((state) => ({ ...state, isHidden }))
  }
}
