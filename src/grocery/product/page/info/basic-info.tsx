/*
 * Draws the upper part of a product's page from one loaded detail: banner, promotion cards, name,
 * price and packs, then a column of extras, each left out when its data is missing. The detail
 * flows down as a prop, while page is passed on where a child must reload it or track. A reload
 * asked for by the banner or the notice goes through the page's bloc and comes back here as a new
 * detail. The load counter is read from the bloc by itself, because the detail alone doesn't tell
 * a fresh answer from a changed quantity.
 */
import type { Ref } from 'react'
import { Badge } from '@/common/ui/kit/badge'
import { ExpandableList } from '@/common/ui/kit/expandable-list'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ComboInfo, ProductDetail } from '@/grocery/base/goods/product-detail'
import { isShowMessage, isShowSharedMission, messageContent } from '@/grocery/base/goods/product-display'
import { openPage } from '@/grocery/base/grocery-pages'
import { ListingMembership } from '@/grocery/base/listing/listing-membership'
import { openPromotionCard } from '@/grocery/base/listing/open-promotion-card'
import { PromotionCardsInDetail } from '@/grocery/base/listing-sheets/promotion-cards-in-detail'
import { BottomSharedLink } from '@/grocery/base/share/shared-link-button'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import type { PDBloc } from '../pd-bloc'
import { shareTracking } from '../pd-tracking'
import { BenefitItem } from './benefit-item'
import { PDPackGroup } from './pd-pack-group'
import { PDPrice } from './pd-price'
import { ProductNotice } from './product-notice'
import { PromotionBanner } from './promotion-banner'

interface BasicInfoProps {
  page: PDBloc
  /**
   * Must be loaded already, since nothing here handles a missing one. The bloc replaces it when
   * the cart changes too, but leaves loads as it is then, so a step in quantity doesn't restart
   * the banner's countdown.
   */
  detail: ProductDetail
  /** What stands below the price. */
  priceArea: Ref<HTMLDivElement>
}

/** What the buyer decides by: the offers, the price, what speaks for the product and what against it. */
export function BasicInfo({ page, detail, priceArea }: BasicInfoProps) {
  const { promotionCards, labels, packGroupDetailInfo, combos, comboText } = detail
  // These feed the column below the price. The column hides itself with empty:hidden when none of
  // its children draws anything, so its padding leaves no gap. Its div still exists then, and
  // priceArea still points to it.
  const { glimroAccumulate, savingPackage, warningInfo, benefits, sharedMission, metaData } = detail
  // The sale's time begins anew with each answer, also with one that says the same.
  const loads = useBloc(page, { select: (state) => state.loads })
  // An empty list gives undefined here, so the badge is checked for its label as well as for cold
  // storage. Further labels aren't drawn.
  const [label] = labels
  // Both are needed: packs without a heading are left out just like a heading without packs.
  const hasPacks = packGroupDetailInfo.label !== '' && packGroupDetailInfo.packGroupProducts.length > 0
  // The banner is keyed by loads, so a successful load mounts it anew and its end time is worked
  // out from the new answer. In the combo rows a part that comes twice in a set shows x2 with no
  // set in the cart, as zero counts as one, and x6 with three sets. Its original price is left
  // empty when it equals the final one.
  return (
    <section className="pt-8 pb-16">
      <PromotionBanner key={loads} detail={detail} onEnd={() => void page.fetchProductDetail()} />
      {promotionCards.length > 0 && (
        <div className="pb-12">
          <PromotionCardsInDetail cards={promotionCards} onTap={(card) => void openPromotionCard(card)} />
        </div>
      )}
      <div className="flex flex-col items-start gap-8 px-16">
        {detail.isSupportColdStorage && label && <Badge {...label} />}
        <h1 data-testid="product_name_label" className="text-16 leading-22 font-medium">
          {detail.name}
        </h1>
      </div>
      <div className="h-4" />
      <PDPrice detail={detail} />
      {hasPacks && (
        <PDPackGroup packGroup={packGroupDetailInfo} selectedProductId={detail.id} source={page.source} />
      )}
      <div ref={priceArea} className="flex flex-col gap-12 px-16 pt-12 empty:hidden">
        {comboText && combos.length > 0 && (
          <ExpandableList
            isExpanded
            arrow={{ side: 'right', offset: 40 }}
            title={`<b>${comboText}</b>`}
            items={combos.map((combo) => toExpandableData(combo, detail.quantityInCart))}
          />
        )}
        {isShowMessage(detail) && (
          <NoticeBar type="info" message={messageContent(detail)} hasShadow={false} />
        )}
        {glimroAccumulate && (
          <button
            type="button"
            onClick={() => void openPage('GlimroReceiveTierPage')}
            className="relative flex items-center gap-8 text-left text-body after:absolute after:inset-x-0 after:-inset-y-8"
          >
            <ZVResourceImage image="icon16_Glimro" width={16} height={16} />
            <span>
              Tích luỹ <b>{glimroAccumulate}</b> Glimro
            </span>
          </button>
        )}
        {isShowSharedMission(detail) && (
          <BottomSharedLink
            productId={detail.id}
            metaData={metaData}
            mission={sharedMission}
            {...shareTracking(page, detail)}
          />
        )}
        {savingPackage && <ListingMembership savingPackage={savingPackage} />}
        {warningInfo && <ProductNotice page={page} warning={warningInfo} />}
        {benefits.length > 0 && (
          <ul className="flex flex-col gap-12">
            {benefits.map((benefit, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: benefits keep their places
              <BenefitItem key={place} benefit={benefit} />
            ))}
          </ul>
        )}
      </div>
    </section>
  )
}

/** A part of the set, times the sets in the cart. */
const toExpandableData = (combo: ComboInfo, sets: number) => ({
  name: combo.name,
  price: formatCurrencyD(combo.finalPrice),
  originalPrice: combo.price === combo.finalPrice ? '' : formatCurrencyD(combo.price),
  quantityText: `x${combo.quantity * Math.max(sets, 1)}`,
  badges: combo.labels,
  isDisabled: false,
})
