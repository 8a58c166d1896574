import { ImageEx } from '@/common/ui/media/image-ex'
import type { Letter } from '../base/letters'
import { WheelPicture } from '../kit/wheel-picture'

interface LetterPictureProps {
  letter: Letter
  /** Whether the buyer has a piece of it. */
  isHeld?: boolean
  height: number
}

/** A letter as the pack draws it, else as the server does, else as a text. */
export const LetterPicture = ({ letter, isHeld = true, height }: LetterPictureProps) => {
  const look = { height, alt: letter.text ?? '', className: 'w-auto max-w-full' }
  return (
    <WheelPicture
      {...look}
      wheel="missions"
      name={`graphic_elements/word_${isHeld ? 'active' : 'inactive'}_${letter.id}.png`}
      instead={
        <ImageEx
          {...look}
          url={isHeld ? letter.imgActive : letter.imgInactive}
          loadingPlaceHolder={
            <span
              className={`flex h-full items-center justify-center font-black ${isHeld ? 'text-brand' : 'text-faint'}`}
              style={{ fontSize: height * 0.6 }}
            >
              {letter.text}
            </span>
          }
        />
      }
    />
  )
}
