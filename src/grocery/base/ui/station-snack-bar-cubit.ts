/*
 * Holds one message at a time and moves it from shown to hidden by a timer, or through a folding
 * state when it is closed early. A new message replaces the old one together with its timer.
 */
import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'
import type { Notice } from '../core/notices'
import type { SnackBarStyle } from './notice-bar'

interface ShownSnackBar {
  notice: Notice
  snackBarStyle: SnackBarStyle
}

export type StationSnackBarState =
  | { kind: 'StationSnackBarHideState' }
  | ({ kind: 'StationSnackBarShowState' } & ShownSnackBar)
  /** It folds away. */
  | ({ kind: 'StationSnackBarAnimatedHideState' } & ShownSnackBar)

/** Shows a message on a page for a while. */
export class StationSnackBarCubit extends Cubit<StationSnackBarState> {
  #stop = () => {}

  constructor() {
    super({ kind: 'StationSnackBarHideState' })
  }

  show(notice: Notice, { snackBarStyle = 'dark' }: { snackBarStyle?: SnackBarStyle } = {}): void {
    this.emit({ kind: 'StationSnackBarShowState', notice, snackBarStyle })
    // Without this, a message shown 1900 ms after another would be hidden by the older timer 100
    // ms later.
    this.#stop()
    this.#stop = after(notice.duration ?? 2000, () => this.hide())
  }

  hide(): void {
    this.emit({ kind: 'StationSnackBarHideState' })
  }

  hideWithAnimated(): void {
    // The other states have no message to fold. The timer keeps running, and it later turns the
    // folding state into the hidden one.
    if (this.state.kind === 'StationSnackBarShowState')
      this.emit({ ...this.state, kind: 'StationSnackBarAnimatedHideState' })
  }

  override dispose(): void {
    // A timer left running would emit on a cubit that has been disposed.
    this.#stop()
    super.dispose()
  }
}
