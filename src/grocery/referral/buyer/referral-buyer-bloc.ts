import { Cubit } from '@/platform/state/cubit'
import { PagedList } from '@/platform/state/paged-list'
import { getInviteUsers, type getPage, getReferralBuyerConfig, getReferralVouchers } from '../referral-api'
import type { ReferralBuyerConfig } from './buyer-config'

type ReferralBuyerState = 'loading' | 'failed' | ReferralBuyerConfig

/** The buyer as one who invites friends, with those friends and what they have brought. */
export class ReferralBuyerBloc extends Cubit<ReferralBuyerState> {
  readonly friends = pagesOf(getInviteUsers)
  readonly vouchers = pagesOf(getReferralVouchers)

  constructor() {
    super('loading')
  }

  async fetchConfig(source: string): Promise<void> {
    this.update('loading')
    const answer = await getReferralBuyerConfig(source)
    this.update(answer.ok ? answer.value : 'failed')
  }
}

const pagesOf = <T>(fetch: (page: number) => ReturnType<typeof getPage<T>>) =>
  new PagedList({
    fetch: (page) => fetch(page),
    itemsOf: ({ items }) => items,
    hasMore: ({ total }, count) => count < total,
  })
