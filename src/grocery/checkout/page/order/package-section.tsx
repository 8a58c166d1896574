import { HtmlView } from '@/common/ui/media/html-view'
import { openPage } from '@/grocery/base/grocery-pages'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import type { PackageInfo } from '@/grocery/base/orders/package-info'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { StationDeliveryTimeRow } from '../../delivery/station-delivery-time-row'
import { CheckoutBloc } from '../checkout-bloc'

/** The saving package that is bought, and the days on which it comes. */
export function PackageSection({ info }: { info: CheckoutInfoEntity }) {
  const checkout = useProvided(CheckoutBloc)
  const chooseDays = async () => {
    const { packageId, reqLeadTimeList: leadTimeList } = checkout.packageChoice
    const sourcePageId = 'og_check_out'
    const days = await openPage('ogPickReceivingDate', { packageId, leadTimeList, sourcePageId })
    if (days) await checkout.updateSavingDeliveryTime(days)
  }
  return (
    <div className="bg-white">
      <StationDeliveryTimeRow
        text={info.deliveryInfo?.packageDeliveryDurationNote ?? ''}
        isShowChange
        onTap={() => void chooseDays()}
      />
      <div className="p-16">{info.packageInfo && <PackageCard {...info.packageInfo} />}</div>
    </div>
  )
}

const PackageCard = ({
  packageTitle,
  productImages,
  productText,
  originPrice,
  finalPrice,
  percentDiscount,
  packageDescriptions,
}: PackageInfo) => (
  <article className="rounded-8 border border-line p-12">
    <h2 className="font-bold">{packageTitle}</h2>
    <div className="mt-8 flex items-center gap-8">
      <ul className="flex min-w-0 gap-4 overflow-hidden">
        {productImages.slice(0, 4).map((image) => (
          <li key={image} className="shrink-0">
            <GroceryPicture url={image} alt="" width={48} height={48} fit="cover" className="rounded-4" />
          </li>
        ))}
      </ul>
      <p className="ml-auto shrink-0 text-12 text-muted">{productText}</p>
    </div>
    {packageDescriptions.length > 0 && (
      <ul className="mt-12 flex flex-col gap-8">
        {packageDescriptions.map(({ icon, text }) => (
          <li key={text} className="flex items-center gap-8">
            <GroceryPicture url={icon} alt="" width={16} height={16} fit="contain" className="shrink-0" />
            <HtmlView html={text} className="text-12 text-body" />
          </li>
        ))}
      </ul>
    )}
    <p className="mt-12 flex items-baseline gap-8">
      <strong className="text-16">{formatCurrencyD(finalPrice)}</strong>
      {originPrice !== finalPrice && <s className="text-12 text-faint">{formatCurrencyD(originPrice)}</s>}
      {percentDiscount && <span className="text-12 text-brand">{percentDiscount}</span>}
    </p>
  </article>
)
