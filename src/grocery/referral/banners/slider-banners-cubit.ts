import { Cubit } from '@/platform/state/cubit'
import type { ReferralBuyerConfig } from '../buyer/buyer-config'
import { getReferralBanners, getReferralBuyerConfig } from '../referral-api'
import type { BannerItem } from './banner-item'

/** The programme's banners for one place; nothing while they load. */
export class SliderBannersCubit extends Cubit<readonly BannerItem[] | undefined> {
  constructor() {
    super(undefined)
  }

  /** Which banners there are depends on the buyer, who is looked up unless the page knows them. */
  async fetch(position: string, known?: ReferralBuyerConfig): Promise<void> {
    const buyer = known ?? (await fetchBuyer())
    this.update(buyer ? await getReferralBanners(position, buyer) : [])
  }
}

async function fetchBuyer(): Promise<ReferralBuyerConfig | undefined> {
  const answer = await getReferralBuyerConfig('')
  return answer.ok ? answer.value : undefined
}
