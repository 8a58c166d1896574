/*
 * Draws a picture button that follows the sound state of one wheel and flips it when pressed. That
 * state lives in the wheel's shared sounds, so the button keeps none of its own.
 */
import { useBloc } from '@/platform/state/use-bloc'
import { wheelSounds } from '../base/wheel-files'
import type { WheelKind } from '../base/wheel-kind'
import { trackSaleButton } from '../base/wheel-tracking'
import { PictureButton } from './picture-button'

interface SoundButtonProps {
  wheel: WheelKind
  /** Its height and width. */
  size: number
  margin?: number
}

/** Switches a wheel's sounds. It can be pressed during a spin as well. */
export function SoundButton({ wheel, size, ...button }: SoundButtonProps) {
  const sounds = wheelSounds[wheel]
  const isOn = useBloc(sounds)
  return (
    <PictureButton
      {...button}
      wheel={wheel}
      width={size}
      height={size}
      name={isOn ? 'volume_2' : 'volume_1'}
      label={isOn ? 'Tắt âm thanh' : 'Bật âm thanh'}
      onPressed={() => {
        // isOn still holds the state from before the toggle: a press while the sounds are on is
        // told as 'sound_off'.
        if (wheel === 'sale') trackSaleButton(isOn ? 'sound_off' : 'sound_on')
        sounds.toggle()
      }}
    />
  )
}
