/*
 * Shows a rank's badge and name, with one of two faces chosen by isOwn. The buyer's own rank shows
 * the formatted points and a button to the page with their history. Another rank shows the
 * server's HTML on what is still needed, as a button that opens the sheet with the details of all
 * ranks. The line about expiry stands below in both.
 */
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GlimroBadge } from '@/grocery/base/glimro/glimro-badge'
import { openPage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { formatCurrency } from '@/platform/format/money'
import { showQeltLoyaltyDetail } from '../tiers/show-qelt-loyalty-detail'
import type { QeltNetworkTabInfo } from './qelt-network-api'

/**
 * Both values come from the parent, so the card changes along with the chosen tab.
 */
interface QeltLoyaltyMemberCardProps {
  /**
   * Only the own rank's glimroAmount is shown; for the others pointHtml is read instead.
   */
  tabInfo: QeltNetworkTabInfo
  /** The buyer has this rank: it shows their points. */
  isOwn: boolean
}

/** A rank, with the buyer's points or what they still need for it. */
export const QeltLoyaltyMemberCard = ({ tabInfo, isOwn }: QeltLoyaltyMemberCardProps) => (
  <section className="flex min-h-98 items-center gap-16 px-16 py-8">
    <GroceryPicture
      url={tabInfo.tierUrl}
      width={64}
      height={64}
      placeholder={<ZVResourceImage image="image_default" className="size-full" />}
    />
    <div className="min-w-0 grow">
      <h2 data-testid="qelt_loyalty_tier_name_label" className="mb-4 truncate font-bold">
        {tabInfo.tierName}
      </h2>
      {isOwn ? (
        <GlimroBadge text={formatCurrency(tabInfo.glimroAmount)} />
      ) : (
        <button
          type="button"
          onClick={() => void showQeltLoyaltyDetail()}
          className="relative flex max-w-full items-center gap-4 text-left text-info after:absolute after:-inset-8"
        >
          <LiteHtml html={tabInfo.pointHtml} />
          <Forward />
        </button>
      )}
      <div className="flex min-h-25 items-center gap-8">
        <LiteHtml html={tabInfo.expirationLabel} className="min-w-0 grow text-12 text-muted" />
        {isOwn && (
          <button
            type="button"
            onClick={() => void openPage('ogTransactionGlimro')}
            className="relative flex h-25 shrink-0 items-center gap-4 rounded-12 bg-body pr-8 pl-12 text-12 text-white after:absolute after:-inset-8"
          >
            Lịch sử
            <Forward />
          </button>
        )}
      </div>
    </div>
  </section>
)

/**
 * There is one chevron, pointing down; a quarter turn to the left makes it point right.
 */
const Forward = () => <Icon name="chevronDown" className="size-12 -rotate-90" />
