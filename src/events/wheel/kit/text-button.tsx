import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import type { WheelKind } from '../base/wheel-kind'
import { PictureButton } from './picture-button'

interface TextButtonProps {
  wheel: WheelKind
  text: string
  onPressed: () => unknown
  /** The flat one is the smaller one of menus and dialogs; only the wheel with missions has it. */
  isFlat?: boolean
  width?: number | string
  height?: number | string
  textSize?: number
  /** How far the text stands above its place until the button is pressed. */
  lift?: number
  isDisabled?: boolean
}

/** A wheel's button with a text on it. */
export function TextButton({ wheel, text, isFlat = false, textSize, lift = 0, ...button }: TextButtonProps) {
  if (wheel === 'sale') {
    return (
      <PictureButton wheel={wheel} name="play_now" width={259} height={99} margin={20} {...button}>
        <span className="flex w-2/3 pt-5 font-bold text-white" style={{ fontSize: textSize ?? 28 }}>
          <ScaledToFit>{text}</ScaledToFit>
        </span>
      </PictureButton>
    )
  }
  return (
    <PictureButton
      wheel={wheel}
      name={isFlat ? 'button_menu' : 'play_now'}
      width={188}
      height={50}
      // Some are hardly as high as a text.
      margin={isFlat ? -8 : 0}
      {...button}
    >
      <span
        className="flex w-full px-10 pt-3 pb-(--lift) font-black text-[#822d02] transition-[padding] duration-50 group-active:pb-0"
        style={{ fontSize: textSize ?? 17, '--lift': `${lift}px` }}
      >
        <ScaledToFit>{text}</ScaledToFit>
      </span>
    </PictureButton>
  )
}
