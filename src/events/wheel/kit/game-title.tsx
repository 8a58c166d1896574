import { letterOutline } from '@/common/ui/kit/letter-outline'
import type { WheelKind } from '../base/wheel-kind'
import { WheelPicture } from './wheel-picture'

interface GameTitleProps {
  wheel: WheelKind
  /** The pack's lettering. */
  picture: string
  /** What it says, and what stands there without it. */
  text: string
  fit?: 'contain' | 'fill'
}

/** A title as games write them. It fills its place. */
export const GameTitle = ({ wheel, picture, text, fit = 'contain' }: GameTitleProps) => (
  <WheelPicture
    wheel={wheel}
    name={picture}
    alt={text}
    fit={fit}
    className="size-full"
    instead={
      <span
        className="flex size-full items-center justify-center text-balance px-30 text-center font-black text-32 text-[#ffe45c] uppercase leading-36"
        style={letterOutline(3, '#a3170b')}
      >
        {text}
      </span>
    }
  />
)
