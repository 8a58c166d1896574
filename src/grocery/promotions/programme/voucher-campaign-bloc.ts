import { groceryClient } from '@/grocery/base/core/grocery-client'
import { VoucherCampaignSection } from '@/grocery/base/vouchers/voucher-campaign-section'
import { Cubit } from '@/platform/state/cubit'

export type VoucherCampaignState =
  | { readonly kind: 'VoucherCampaignInitial' }
  | {
      readonly kind: 'VoucherCampaignLoadSuccess'
      readonly section: VoucherCampaignSection
      /** The section's times count from here. */
      readonly loadedAt: number
    }
  | { readonly kind: 'VoucherCampaignLoadFail' }

/** The vouchers of a programme. */
export class VoucherCampaignBloc extends Cubit<VoucherCampaignState> {
  #load = 0

  constructor() {
    super({ kind: 'VoucherCampaignInitial' })
  }

  /** The vouchers of before stay until the new ones are there, and if those can't be had. */
  async load(params: string): Promise<void> {
    const load = ++this.#load
    const answer = await groceryClient.get('/voucher/new-buyer', {
      query: Object.fromEntries(new URLSearchParams(params)),
      as: VoucherCampaignSection,
    })
    if (load !== this.#load) return
    if (answer.ok)
      this.emit({ kind: 'VoucherCampaignLoadSuccess', section: answer.value, loadedAt: Date.now() })
    else if (this.state.kind !== 'VoucherCampaignLoadSuccess') this.emit({ kind: 'VoucherCampaignLoadFail' })
  }
}
