/*
 * Draws a coloured strip with an icon, a text in HTML and a button, all from one `SavingPackage`
 * record. It keeps no state: a link tapped in the text and the button's own `deepLink` both go to
 * `goToUrl`, and neither call is awaited.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import type { SavingPackage } from '../goods/card-records'
import { goToUrl } from '../links/go-to-url'
import { GroceryPicture } from '../ui/grocery-picture'

interface ListingMembershipProps {
  /**
   * Must be a real record: the strip is drawn whatever its fields hold, so the caller decides
   * whether there is anything to offer.
   */
  savingPackage: SavingPackage
  /** Margins. */
  className?: string
}

/** Offers a saving package below a product that would be cheaper with it. */
export const ListingMembership = ({ savingPackage, className = '' }: ListingMembershipProps) => {
  const { iconUrl, text, backgroundColor, buttonText, deepLink } = savingPackage
  return (
    <div
      className={`flex items-center rounded-8 ${className}`}
      style={{ background: hexToColor(backgroundColor) }}
    >
      <GroceryPicture url={iconUrl} placeholder={null} width={24} height={24} className="m-12 shrink-0" />
      <HtmlView html={text} onLinkTap={(link) => void goToUrl(link)} className="min-w-0 grow" />
      <button
        type="button"
        onClick={() => void goToUrl(deepLink)}
        className="relative mx-8 my-10 h-32 shrink-0 rounded-4 border border-brand-line bg-brand-tint px-8 text-12 font-bold text-brand after:absolute after:-inset-8"
      >
        {buttonText}
      </button>
    </div>
  )
}
