import { FramedImage } from './framed-image'

interface AvatarProps {
  name: string
  imageUrl?: string | undefined
  /** 24 across in place of 40. */
  isSmallAvatarSize?: boolean
}

/** A round picture, or the first letters of the name where there is none. */
export const Avatar = ({ name, imageUrl, isSmallAvatarSize = false }: AvatarProps) => (
  <FramedImage
    ratio="ZvdsImageCircle"
    sizeWidth={isSmallAvatarSize ? 24 : 40}
    imageUrl={imageUrl}
    alt={name}
    placeholder={
      <span
        className={`flex size-full items-center justify-center text-white ${isSmallAvatarSize ? 'text-11 tracking-[0.4px]' : 'text-16 font-medium'}`}
        style={{ background: colorOf(name) }}
      >
        {initialsOf(name, isSmallAvatarSize ? 1 : 2)}
      </span>
    }
  />
)

function initialsOf(name: string, count: number): string {
  return [...name.trim()].slice(0, count).join('').toUpperCase()
}

/** The same for one name, however often it is drawn. */
function colorOf(name: string): string | undefined {
  const sum = [...name].reduce((sum, letter) => (sum * 31 + (letter.codePointAt(0) ?? 0)) % 65521, 0)
  return colors[sum % colors.length]
}

const colors = [
  '#14babd',
  '#f1893e',
  '#4259ab',
  '#8179c9',
  '#14babd',
  '#a64b09',
  '#f1514f',
  '#55ba78',
  '#ffd133',
  '#997600',
  '#14babd',
  '#112b86',
]
