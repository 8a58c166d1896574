import { Cubit } from '@/platform/state/cubit'
import { getInviteUsers, getReferralBuyerConfig, getReferralVouchers } from '../referral-api'
import type { ReferralBuyerConfigEntity } from './buyer-config-entity'
import { PagedListCubit } from './paged-list-cubit'

type ReferralBuyerState = 'loading' | 'failed' | ReferralBuyerConfigEntity

/** The buyer as one who invites friends, with those friends and what they have brought. */
export class ReferralBuyerBloc extends Cubit<ReferralBuyerState> {
  readonly friends = new PagedListCubit(getInviteUsers)
  readonly vouchers = new PagedListCubit(getReferralVouchers)

  constructor() {
    super('loading')
  }

  async fetchConfig(source: string): Promise<void> {
    this.update('loading')
    const answer = await getReferralBuyerConfig(source)
    this.update(answer.ok ? answer.value : 'failed')
  }
}
