/*
 * Draws one button per caption, with the photo of the same index in it or a dashed frame with a
 * plus. The photos belong to the caller: a tap reports its index, and a new picture comes back
 * through the props.
 */
import { useEffect, useState } from 'react'
import { DashedBorderContainer } from '@/common/ui/media/dashed-border-container'
import { Icon } from '@/common/ui/media/icon'
import type { Slots } from './firm-form'

interface PhotoSlotsProps {
  title: string
  text: string
  /** Below each place: "(Mặt trước *)" */
  captions: readonly string[]
  /**
   * Read by caption index. A place without a photo shows the plus.
   */
  photos: Slots
  /**
   * Counts from 0, in the order of the captions.
   */
  onTap: (place: number) => void
}

/** Places for the photos of a paper; a tap on one opens the camera. */
export const PhotoSlots = ({ title, text, captions, photos, onTap }: PhotoSlotsProps) => (
  <section aria-label={title} className="px-16 pt-16">
    <h3 className="text-14 font-medium">{title}</h3>
    <p className="mt-4 text-12 text-muted">{text}</p>
    <div className="mt-12 flex gap-12">
      {captions.map((caption, place) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: two of them bear the same caption
          key={place}
          type="button"
          onClick={() => onTap(place)}
          className="flex w-100 flex-col items-center gap-8 text-center text-12 text-muted"
        >
          <Thumbnail photo={photos[place]?.content} />
          {caption}
        </button>
      ))}
    </div>
  </section>
)

function Thumbnail({ photo }: { photo: Blob | undefined }) {
  const [address, setAddress] = useState<string>()
  useEffect(() => {
    if (!photo) return
    // An object URL keeps its blob in memory until it is revoked, so the cleanup does that when
    // the photo changes or the thumbnail goes away.
    const own = URL.createObjectURL(photo)
    setAddress(own)
    return () => URL.revokeObjectURL(own)
  }, [photo])
  // The address stays in state after a photo is removed, though it has been revoked by then, so
  // the photo is checked too.
  if (photo && address)
    return <img src={address} alt="Ảnh đã chụp" className="size-80 rounded-12 object-cover" />
  return (
    <DashedBorderContainer color="#9e9e9e" dashLength={5} radius={13} width={80} height={80}>
      <Icon name="plus" className="size-40 text-faint" />
    </DashedBorderContainer>
  )
}
