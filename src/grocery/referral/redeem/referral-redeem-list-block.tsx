/*
 * Draws what a redeemed code has brought in one of three forms, chosen by the issue type: money,
 * gifts or vouchers. Money and gifts come in a card with one button for all of them, while each
 * voucher has its own. Just one form is drawn, so rewards of another kind in the same data stay
 * unseen. `hasRewards` chooses by the same rule, which lets a caller learn beforehand whether
 * there is something to draw.
 */
import type { ReactNode } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ReferralBuyerVoucher } from '../vouchers/buyer-voucher'
import { ReferralVoucherItem } from '../vouchers/referral-voucher-item'
import type { ReferralData, ReferralGift, ReferralTopUp } from './referral-data'

interface ReferralRedeemListBlockProps {
  data: ReferralData
  /**
   * `position` is the place in `data.vouchers`, counted from 0. It tells two entries apart when
   * the same voucher comes twice.
   */
  onUseVoucher: (voucher: ReferralBuyerVoucher, position: number) => void
  /** Goes where money and gifts are spent. */
  onUse: () => void
}

/** What the code has brought: money for the wallet, a gift, or vouchers. */
export function ReferralRedeemListBlock(props: ReferralRedeemListBlockProps) {
  const { data, onUseVoucher, onUse } = props
  const { vouchers, topUpGrelbyWallets, referralInfo } = data
  const { issueTopDesc, issueBottomDesc } = referralInfo
  const reward = rewardOf(data)
  const gifts = giftsOf(data)
  return (
    <section className="px-16 pt-24">
      <h3 className="mb-16 truncate text-center text-16 font-bold">Quà dành riêng bạn</h3>
      {reward === 'wallet' && (
        <GiftBox label={topUpGrelbyWallets.at(-1)?.labelButton} description={issueBottomDesc} onUse={onUse}>
          <Rewards rewards={topUpGrelbyWallets} description={issueTopDesc}>
            {(topUp) => <TopUp topUp={topUp} />}
          </Rewards>
        </GiftBox>
      )}
      {reward === 'gift' && (
        <GiftBox label={gifts.at(-1)?.labelButton} description={issueBottomDesc} onUse={onUse}>
          <Rewards rewards={gifts} description={issueTopDesc}>
            {(gift) => <Gift gift={gift} />}
          </Rewards>
        </GiftBox>
      )}
      {reward === 'vouchers' && (
        <>
          <RewardList isLong={vouchers.length > 3} className="gap-16">
            {vouchers.map((voucher, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same voucher may come twice
              <li key={place}>
                <ReferralVoucherItem voucher={voucher} onUse={() => onUseVoucher(voucher, place)} />
              </li>
            ))}
          </RewardList>
          <div className="mt-16">
            <Description text={issueBottomDesc} />
          </div>
        </>
      )}
    </section>
  )
}

/**
 * The list goes before the single gift: with `gifts` [a, b] and `gift` c the result is a and b.
 * `gift` counts when the list is empty, and without either the result is the empty list.
 */
const giftsOf = ({ gift, gifts }: ReferralData): readonly ReferralGift[] =>
  gifts.length > 0 || !gift ? gifts : [gift]

/**
 * Looks at the kind that would be drawn and no other. Issue type 1 with no top-up but two vouchers
 * gives false, because the vouchers wouldn't be shown. It must keep to `rewardOf` and `giftsOf` as
 * the block does, or the two would disagree.
 */
export function hasRewards(data: ReferralData): boolean {
  const { vouchers, topUpGrelbyWallets } = data
  const reward = rewardOf(data)
  if (reward === 'gift') return giftsOf(data).length > 0
  return (reward === 'wallet' ? topUpGrelbyWallets : vouchers).length > 0
}

/**
 * Any issue type besides 1 and 3 counts as vouchers, so a new type from the server ends in the
 * voucher list, even when that is empty.
 */
const rewardOf = ({ referralInfo: { issueType } }: ReferralData) =>
  issueType === 1 ? 'wallet' : issueType === 3 ? 'gift' : 'vouchers'

interface RewardsProps<T> {
  rewards: readonly T[]
  /** Stands above several. */
  description: string
  /**
   * Called once for each reward that is drawn; it gives the content, while the frame around
   * several comes from `Rewards`.
   */
  children: (reward: T) => ReactNode
}

/** One reward fills the card; several are framed, one below the other. */
function Rewards<T>({ rewards, description, children }: RewardsProps<T>) {
  const [first, ...others] = rewards
  // A single reward goes without the description and the frame. An empty list gets past this line
  // too, as `first` is undefined then, and leaves the description above a list without entries.
  if (first && others.length === 0) return children(first)
  return (
    <>
      <Description text={description} />
      <RewardList isLong={rewards.length > 3} className="gap-8">
        {rewards.map((reward, place) => (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: the same reward may come twice
            key={place}
            className="rounded-4 border border-dashed border-[#a09ad6] bg-[#f6f5fb] pb-12"
          >
            {children(reward)}
          </li>
        ))}
      </RewardList>
    </>
  )
}

/** More than three rewards are scrolled in their place. */
const RewardList = (props: { isLong: boolean; className: string; children: ReactNode }) => (
  <ul
    className={`flex w-full flex-col ${props.className} ${props.isLong ? 'max-h-380 overflow-y-auto overscroll-contain pb-8' : ''}`}
  >
    {props.children}
  </ul>
)

interface GiftBoxProps {
  /**
   * The callers take it from the last reward, since one button serves them all. It is undefined
   * when there is no reward, and the button then gets an empty label.
   */
  label: string | undefined
  description: string
  onUse: () => void
  children: ReactNode
}

/** A card with a gift on its upper edge. */
const GiftBox = ({ label = '', description, onUse, children }: GiftBoxProps) => (
  <div className="relative mt-56 flex flex-col items-center gap-16 rounded-8 bg-white px-16 pt-56 pb-16">
    <ZVResourceImage image="img_gift" width={112} height={100} className="absolute -top-50" />
    {children}
    <WideButton label={label} onTap={onUse} />
    <Description text={description} />
  </div>
)

/**
 * An empty text is returned as it is and React draws nothing for it, so no empty paragraph takes
 * up a gap in the card.
 */
const Description = ({ text }: { text: string }) =>
  text && <p className="line-clamp-3 text-center text-12 leading-16 text-muted">{text}</p>

const TopUp = ({ topUp }: { topUp: ReferralTopUp }) => (
  <Reward name={topUp.topUpName}>
    <DateLine label={topUp.labelEndDate} value={topUp.valueEndDate} color={topUp.colorEndDate} />
  </Reward>
)

/**
 * The start line needs both its label, checked here, and its value, checked in `DateLine`. The end
 * line needs its value alone.
 */
const Gift = ({ gift }: { gift: ReferralGift }) => (
  <Reward name={gift.giftName}>
    {gift.labelStartDate && (
      <DateLine label={gift.labelStartDate} value={gift.valueStartDate} color={gift.colorEndDate} />
    )}
    <DateLine label={gift.labelEndDate} value={gift.valueEndDate} color={gift.colorEndDate} />
    {gift.description && <p className="text-12 leading-16 text-muted">{gift.description}</p>}
  </Reward>
)

const Reward = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className="flex flex-col items-center gap-4 px-12 pt-12 text-center">
    <h4 className="line-clamp-3 text-16 font-bold text-[#584fa8]">{name}</h4>
    {children}
  </div>
)

/**
 * Without a value the whole line goes, its label included. The body colour is handed along as the
 * fallback for the server's colour.
 */
const DateLine = ({ label, value, color }: { label: string; value: string; color: string }) =>
  value && (
    <p className="text-11 text-muted">
      {label}{' '}
      <span className="text-12 font-medium" style={{ color: hexToColor(color, 'var(--color-body)') }}>
        {value}
      </span>
    </p>
  )
