import { wheelEffects, wheelSounds } from '../base/wheel-files'
import type { WheelKind } from '../base/wheel-kind'

/** The sound of a wheel's buttons. */
export const playClick = (wheel: WheelKind): void => void wheelSounds[wheel].play(wheelEffects.click)
