import { useState } from 'react'
import { FoldingTabs } from '@/common/ui/frame/folding-tabs'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { remindedSlots } from '@/grocery/base/goods/flash-sale-reminders'
import { ListingScrollToTop } from '@/grocery/base/listing/listing-scroll-to-top'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import type { FlashSaleTabEntity } from './flash-sale'
import { FlashSaleCateTabBar } from './flash-sale-cate-tab-bar'
import type { FlashSaleDataLoadSuccess, FlashSaleLandingBloc } from './flash-sale-landing-bloc'
import { FlashSaleProductListing } from './flash-sale-product-listing'
import { FlashSaleReminding } from './flash-sale-reminding'
import { FlashSaleTabBar } from './flash-sale-tab-bar'

interface FlashSaleSlotsProps {
  sale: FlashSaleLandingBloc
  state: FlashSaleDataLoadSuccess
  scroll: ScrollController
}

/** The time slots, and below them the categories and products of the chosen one. */
export function FlashSaleSlots({ sale, state: { data, slots, tabs }, scroll }: FlashSaleSlotsProps) {
  const { index } = useBloc(tabs)
  const [isFar, setFar] = useState(false)
  useSignal(scroll.scrolled, () => setFar(scroll.offset > firstRowGone))
  const slot = slots[index]
  if (!slot) return <div className="size-full bg-white" />
  const { tab, categories, lists } = slot
  return (
    <>
      <FoldingTabs
        tabs={categories}
        scroll={scroll}
        header={
          <>
            <FlashSaleTabBar slots={data.slots} tabs={tabs} onExpired={() => sale.expire()} />
            {tab.bannerUrl && <FlashSaleBanner url={tab.bannerUrl} />}
          </>
        }
        bar={
          <>
            <FlashSaleCateTabBar categories={tab.tabs} tabs={categories} />
            {tab.reminders.length > 0 && <Reminding key={tab.slotId} sale={sale} slot={tab} />}
          </>
        }
      >
        {lists.map((listing, place) => (
          <FlashSaleProductListing
            // biome-ignore lint/suspicious/noArrayIndexKey: a list belongs to its category
            key={`${tab.slotId}/${place}`}
            listing={listing}
          />
        ))}
      </FoldingTabs>
      <ListingScrollToTop
        isVisible={isFar}
        isIgnoreVoucherOffset
        bottom={64}
        onTap={() => void scroll.animateTo(0, { duration: 300, easing: 'ease-in' })}
      />
    </>
  )
}

const FlashSaleBanner = ({ url }: { url: string }) => (
  <div className="relative bg-white px-8 pt-8">
    <GroceryPicture
      url={url}
      alt=""
      fit="cover"
      placeholder={null}
      className="aspect-32/9 w-full rounded-8"
    />
  </div>
)

function Reminding({ sale, slot }: { sale: FlashSaleLandingBloc; slot: FlashSaleTabEntity }) {
  const [isReminded, setReminded] = useState(() => remindedSlots.has(slot.slotId))
  const remind = async () => {
    await sale.remind(slot)
    setReminded(remindedSlots.has(slot.slotId))
  }
  return (
    <FlashSaleReminding
      description={slot.reminderDescription}
      isReminded={isReminded}
      onTap={() => void remind()}
    />
  )
}

/** About where the time slots, the banner and the first product have left the screen. */
const firstRowGone = 400
