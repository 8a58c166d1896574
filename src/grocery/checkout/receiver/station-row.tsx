/*
 * Draws one pickup station as a card with its picture, name and address. Distance, label and
 * opening hours are left out when they are empty. The card has no click handler of its own: a
 * transparent button stretched over it takes the tap, calls `onTap` and gives assistive technology
 * the station's name.
 */
import { Badge } from '@/common/ui/kit/badge'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { StationDetail } from '@/grocery/base/station/station-detail'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface StationItemProps {
  station: StationDetail
  onTap: () => void
}

/** The station where the buyer picks up the order. */
export function StationRow({ station, onTap }: StationItemProps) {
  // `note` is printed after the words for opening hours, so it has to hold hours and not some
  // other remark.
  const { images, distanceText, labels, name, fullAddress, note } = station
  // The first label alone becomes a badge; an empty list leaves `label` undefined and the badge
  // out.
  const [label] = labels
  return (
    <div className="relative flex gap-12 rounded-4 border border-line bg-white p-12">
      <div className="relative size-80 shrink-0 self-center">
        <GroceryPicture url={images[0]} alt="" width={80} height={80} fit="cover" className="rounded-4" />
        {distanceText && (
          <span className="absolute right-4 bottom-4 max-w-72 truncate rounded-full bg-white px-6 text-12 leading-18 font-bold shadow-[0_0_4px_rgb(0_0_0/20%)]">
            {distanceText}
          </span>
        )}
      </div>
      <div className="min-w-0 grow pr-20">
        {label && <Badge {...label} className="mb-8" />}
        <p className="truncate font-bold">{name}</p>
        <p className="mt-4 line-clamp-2 text-12 leading-16 text-muted">{fullAddress}</p>
        {note && (
          <p className="mt-8 text-12 text-muted">
            Giờ mở cửa: <b>{note}</b>
          </p>
        )}
      </div>
      <ZVResourceImage
        image="icon24_chevron_right"
        width={16}
        height={16}
        className="absolute top-1/2 right-8 -translate-y-1/2 opacity-60"
      />
      {/* The last, so that nothing of the row lies above it. */}
      <button type="button" aria-label={name} onClick={onTap} className="absolute inset-0" />
    </div>
  )
}
