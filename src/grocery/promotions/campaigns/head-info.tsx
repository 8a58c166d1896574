/*
 * Introduces the offer above its products, in one of two forms. A reward gets a card with picture,
 * name and end date, drawn here; a voucher is turned into a `Voucher` for the card that vouchers
 * have elsewhere.
 */
import { toTextColor } from '@/common/ui/kit/to-text-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Voucher } from '@/grocery/base/vouchers/voucher'
import { VoucherCardBrief } from '@/grocery/base/vouchers/voucher-card-brief'
import type { Offer } from './promotional-offers-api'

/** "rw" stands for a reward in links; everything else is a voucher. */
export type PromotionalOffersType = 'voucher' | 'reward'

interface HeadInfoProps {
  offer: Offer
  type: PromotionalOffersType
}

/** The offer above its products. */
export function HeadInfo({ offer, type }: HeadInfoProps) {
  if (type === 'reward') return <ProductOfferInfo offer={offer} />
  const { title, labelEndDate, valueEndDate, labels: voucherLabels } = offer
  // The offer's fields under the names that `Voucher` knows: the title is split into name and
  // colour, and `labels` become `voucherLabels`. `make` gets no others from here.
  const voucher = { labelEndDate, valueEndDate, voucherLabels, voucherName: title.text }
  return <VoucherCardBrief voucher={Voucher.make({ ...voucher, voucherTextColor: title.color })} />
}

/**
 * `valueEndDate` is HTML and needs `HtmlView`, while the label before it is plain text. The name
 * is cut after two lines, the date after one.
 */
const ProductOfferInfo = ({ offer }: { offer: Offer }) => (
  <div className="flex items-center gap-12 rounded-8 bg-white p-12 shadow-[0_2px_4px_var(--color-faint)]">
    <GroceryPicture url={offer.imageUrl} alt="" width={48} height={48} fit="contain" className="shrink-0" />
    <div className="min-w-0 grow">
      <p className="line-clamp-2 text-16 font-bold" style={{ color: toTextColor(offer.title.color) }}>
        {offer.title.text}
      </p>
      <div className="mt-4 flex items-baseline gap-4 text-11 text-muted">
        {offer.labelEndDate}
        <HtmlView html={offer.valueEndDate} className="min-w-0 truncate text-14 text-body" />
      </div>
    </div>
  </div>
)
