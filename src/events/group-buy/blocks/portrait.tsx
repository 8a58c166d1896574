import { FramedImage } from '@/common/ui/kit/framed-image'

interface PortraitProps {
  url: string
  size: number
  /** A small sign for who has begun the group, or has come by an invitation. */
  mark?: 'owner' | 'invited' | undefined
}

/** A buyer's picture, or a figure in its place. */
export const Portrait = ({ url, size, mark }: PortraitProps) => (
  <span className="relative shrink-0">
    <span className="block rounded-full border border-line">
      <FramedImage ratio="ZvdsImageCircle" sizeWidth={size} imageUrl={url} placeholder={<Figure />} />
    </span>
    {mark && (
      <svg
        viewBox="0 0 24 24"
        width={size > 50 ? 24 : 16}
        className={`absolute right-0 bottom-0 rounded-4 bg-surface p-2 ${mark === 'owner' ? 'text-warning' : 'text-[#6258bc]'}`}
        fill="currentColor"
        role="img"
      >
        <title>{mark === 'owner' ? 'Trưởng nhóm' : 'Được mời'}</title>
        <path d={mark === 'owner' ? crown : person} />
      </svg>
    )}
  </span>
)

const Figure = () => (
  <svg viewBox="0 0 24 24" className="size-3/4 text-faint" fill="currentColor" aria-hidden="true">
    <path d={person} />
  </svg>
)

const crown = 'M3 18h18v3H3zM2 6l5.5 4L12 3l4.5 7L22 6l-2 10H4z'
export const person = 'M12 12a4.5 4.5 0 1 0 0-9a4.5 4.5 0 0 0 0 9zM3 21c0-4.5 4-7 9-7s9 2.5 9 7z'
