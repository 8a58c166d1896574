import { Cubit } from '@/platform/state/cubit'
import type { ReferralBuyerConfigEntity } from '../buyer/buyer-config-entity'
import { getReferralBanners, getReferralBuyerConfig } from '../referral-api'
import type { BannerItemEntity } from './banner-item-entity'

/** The programme's banners for one place; nothing while they load. */
export class SliderBannersCubit extends Cubit<readonly BannerItemEntity[] | undefined> {
  constructor() {
    super(undefined)
  }

  /** Which banners there are depends on the buyer, who is looked up unless the page knows them. */
  async fetch(position: string, known?: ReferralBuyerConfigEntity): Promise<void> {
    const buyer = known ?? (await fetchBuyer())
    this.update(buyer ? await getReferralBanners(position, buyer) : [])
  }
}

async function fetchBuyer(): Promise<ReferralBuyerConfigEntity | undefined> {
  const answer = await getReferralBuyerConfig('')
  return answer.ok ? answer.value : undefined
}
