/*
 * Opens the loyalty pages under chosen network conditions and shows their parts in place with
 * sample records. Each list pairs a button's label with the faults it wants, if any, and `opener`,
 * once given a page, turns such a pair into a button. A tap connects the phone, sets the
 * conditions and only then opens the page, so that the page's first requests already meet them.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { LoyaltyShimmer } from '@/grocery/base/ui/loyalty-shimmer'
import { LoyaltyErrorPage } from '@/grocery/loyalty/loyalty-error-page'
import { GlimroTransactionDetailPage } from '@/grocery/loyalty/points/glimro-transaction-detail-page'
import { GlimroTransactionItem } from '@/grocery/loyalty/points/glimro-transaction-item'
import { TransactionItemEntity } from '@/grocery/loyalty/points/transactions-api'
import { GlimroEarnTier } from '@/grocery/loyalty/tiers/glimro-earn-tier'
import type { GlimroEarnTierEntity } from '@/grocery/loyalty/tiers/tiers-api'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

type Page = 'ogLoyalty' | 'ogTransactionGlimro' | 'GlimroReceiveTierPage'

/**
 * Takes its arguments in two steps so that `opener('ogLoyalty')` can go straight into `map`; the
 * index that `map` also passes is ignored. The label is the React key too, so it must be unique
 * within a list. The faults take their type from `choose` and follow any change to it.
 */
const opener =
  (page: Page) =>
  ([name, faults]: readonly [string, Partial<Parameters<typeof choose>[0]>?]) => (
    <SpecimenButton
      key={name}
      onTap={() => {
        connectPhone()
        // All three settings are written out first, so a fault from an earlier tap doesn't linger.
        // The button's own faults then win: `{ network: 'slow' }` gives a slow network with
        // `failing: ''` and `failsOnce: false`. A label without faults spreads undefined, which
        // changes nothing.
        choose({ network: 'good', failing: '', failsOnce: false, ...faults })
        return openPage(page)
      }}
    >
      {name}
    </SpecimenButton>
  )

/**
 * The amount has no sign; `glimroType` tells the direction. The 'used' specimen keeps the 1250 and
 * replaces only the type and the name.
 */
const transaction = TransactionItemEntity.make({
  transactionImage: emoji('shopping-bags'),
  transactionName: 'Tích điểm đơn hàng',
  transactionDate: '12/10/2026',
  transactionTime: '09:30 12/10/2026',
  transactionResult: 'Thành công',
  glimroAmount: 1250,
  glimroType: 'received',
  informations: [
    { label: 'Mã đơn hàng', value: '240700099', isOrderDetail: true },
    { label: 'Nội dung', value: 'Tích điểm từ đơn hàng thực phẩm tươi sống cuối tuần', isOrderDetail: false },
  ],
})

/**
 * The colours are empty strings, not left out, to show a tier that brings none. The two spreads
 * share no key, so their order doesn't matter.
 */
const plain: GlimroEarnTierEntity = {
  ...{ tierName: 'Thành viên', tierIcon: emoji('star'), tierBg: '', tierBgEnd: '', textColor: '' },
  ...{ fresh: '10', nonFresh: '0' },
}

/**
 * `as const` makes each entry a tuple of label and faults, as `opener` expects; without it they
 * would widen to arrays of mixed values. The fixed heights give the shimmer and the detail page a
 * bounded box, since they are shown here without a screen of their own.
 */
export default {
  QeltLoyaltyNetworkPage: (
    <div className="flex flex-wrap gap-8">
      {(
        [
          ['Hạng thành viên'],
          ['Đang tải', { network: 'slow' }],
          ['Không tải được', { failing: 'loyalty-network-rank' }],
          ['Xét hạng lỗi một lần', { failing: 'qelt-tier-detail', failsOnce: true }],
        ] as const
      ).map(opener('ogLoyalty'))}
    </div>
  ),
  GlimroTransactionPage: (
    <div className="flex flex-wrap gap-8">
      {(
        [
          ['Lịch sử điểm'],
          ['Đang tải', { network: 'slow' }],
          ['Lỗi một lần', { failing: 'trans-history-list', failsOnce: true }],
        ] as const
      ).map(opener('ogTransactionGlimro'))}
    </div>
  ),
  GlimroReceiveTierPage: (
    <div className="flex flex-wrap gap-8">
      {(
        [['Quyền lợi tích điểm'], ['Lỗi một lần', { failing: 'glimro-earn-tier', failsOnce: true }]] as const
      ).map(opener('GlimroReceiveTierPage'))}
    </div>
  ),
  'LoyaltyShimmer, of lucky money': (
    <div className="h-600">
      <LoyaltyShimmer title="Lì xì tích lũy" />
    </div>
  ),
  'LoyaltyErrorPage, with a server’s picture': (
    <LoyaltyErrorPage
      imageUrl={emoji('hammer-and-wrench')}
      title="Chương trình đang được nâng cấp"
      subtitle="Chị quay lại sau 20:00 nhé."
      buttonText="Đi chợ tiếp"
      onTap={() => {}}
    />
  ),
  'GlimroTransactionItem, received': <GlimroTransactionItem transaction={transaction} />,
  'GlimroTransactionItem, used, long': (
    <GlimroTransactionItem
      transaction={{
        ...transaction,
        glimroType: 'used',
        transactionName: 'Dùng Glimro cho đơn hàng cuối tuần của cả nhà',
      }}
    />
  ),
  GlimroTransactionDetailPage: (
    <div className="h-480">
      <GlimroTransactionDetailPage transaction={transaction} />
    </div>
  ),
  'GlimroEarnTier, without colours of its own': <GlimroEarnTier tiers={[plain]} />,
}
