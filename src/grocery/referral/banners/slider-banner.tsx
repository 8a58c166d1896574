import { useEffect } from 'react'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { ReferralBuyerConfig } from '../buyer/buyer-config'
import { fetchReferralConfig } from '../referral-api'
import { referralConfig } from '../referral-config'
import { BannerCarousel } from './banner-carousel'
import type { BannerItem } from './banner-item'
import { SliderBannersCubit } from './slider-banners-cubit'

interface SliderBannerProps {
  /** Where it stands; the server has banners for each place. */
  pageId: string
  /** Those that came with the page's own data. */
  banners?: readonly BannerItem[] | undefined
  /** Spares a request where the page knows the buyer. */
  buyer?: ReferralBuyerConfig | undefined
}

/** The programme's banners. Without any, its own picture stands there, but not after an order. */
export function SliderBanner({ pageId, banners, buyer }: SliderBannerProps) {
  if (banners) return <Banners pageId={pageId} banners={banners} />
  return <FetchedBanners pageId={pageId} buyer={buyer} />
}

function FetchedBanners({ pageId, buyer }: Omit<SliderBannerProps, 'banners'>) {
  const cubit = useOwnBloc(() => new SliderBannersCubit())
  useEffect(() => void cubit.fetch(pageId, buyer), [cubit, pageId, buyer])
  const banners = useBloc(cubit)
  if (banners) return <Banners pageId={pageId} banners={banners} />
  return <div role="status" aria-label="Đang tải ưu đãi" className="m-16 aspect-7/3 rounded-8 bg-line" />
}

function Banners({ pageId, banners }: { pageId: string; banners: readonly BannerItem[] }) {
  if (banners.length > 0) return <BannerCarousel pageId={pageIds[pageId] ?? pageId} banners={banners} />
  return pageId !== 'og_thankyoupage' && <DefaultBanner />
}

function DefaultBanner() {
  const config = useBloc(referralConfig)
  const isMissing = !config
  useEffect(() => {
    if (isMissing) void fetchReferralConfig()
  }, [isMissing])
  const url = config?.referralLandingPage.bannerUrl
  return (
    url && (
      <div className="m-16">
        <GroceryPicture url={url} fit="cover" className="aspect-7/3 w-full rounded-8" />
      </div>
    )
  )
}

/** How analytics calls the places whose name differs. */
const pageIds: Readonly<Record<string, string>> = { og_thankyoupage: 'og_purchase' }
