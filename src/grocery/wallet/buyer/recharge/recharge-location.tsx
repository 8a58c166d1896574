/*
 * Draws a station's card and passes taps on to its parent, which does the launching and tracking.
 * An empty distance text is shown as '0m', and the note is rendered as HTML while name and address
 * are plain text. The call button depends on the phone, so a card may have one action or two.
 */
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'

interface RechargeLocationProps {
  station: GroceryStation
  onDirection: () => void
  /**
   * Can be called only when the phone has something besides spaces: ' ' trims to an empty string,
   * and the button isn't drawn. The parent can therefore build its link without checking for a
   * missing number.
   */
  onCall: () => void
}

/** A station where the wallet can be topped up, the way to it and its phone. */
export const RechargeLocation = ({ station, onDirection, onCall }: RechargeLocationProps) => (
  <article className="flex flex-col gap-12 rounded-8 bg-white p-12 shadow-[0_2px_8px_rgb(15_30_41/14%)]">
    <div className="flex gap-12">
      <div className="relative size-80 shrink-0 overflow-hidden rounded-4">
        <GroceryPicture url={station.imageUrl} alt="" width={80} height={80} fit="cover" />
        <span className="absolute right-4 bottom-4 rounded-4 bg-white px-4 py-2 text-11 font-medium text-body">
          {station.distanceText || '0m'}
        </span>
      </div>
      <div className="flex min-w-0 grow flex-col gap-4">
        <h2 className="truncate font-bold">{station.name}</h2>
        <p className="line-clamp-2 text-12 leading-16 text-body">{station.address}</p>
        {station.note && <LiteHtml html={station.note} className="truncate text-12 text-muted" />}
      </div>
    </div>
    <div className="flex gap-8">
      <ActionButton icon="icon16_location" label="Chỉ đường" onTap={onDirection} />
      {station.phone?.trim() && <ActionButton icon="icon16_call" label="Gọi điện" onTap={onCall} />}
    </div>
  </article>
)

/**
 * Buttons share the row equally through flex-1, so the direction button fills the whole width when
 * there is no phone.
 */
const ActionButton = ({ icon, label, onTap }: { icon: NameImage; label: string; onTap: () => void }) => (
  <button
    type="button"
    onClick={onTap}
    className="flex h-32 flex-1 items-center justify-center gap-8 rounded-4 bg-line text-body active:brightness-92"
  >
    <ZVResourceImage image={icon} width={16} height={16} />
    {label}
  </button>
)
