/*
 * Shows a card that offers a voucher in return for following the shop. The follow button goes
 * through the buyer gate, calls onFollow and closes the card half a second later; a sign-in on the
 * way is reported through onLogin and closes the card as well. Name and logo come from the shop's
 * state, the voucher from the props, and offerOf puts its terms into one sentence.
 */
import { Avatar } from '@/common/ui/kit/avatar'
import { Ticket } from '@/common/ui/kit/ticket'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { DateTime } from '@/platform/format/date-time'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { after, pause } from '@/platform/time/timer'
import { useBuyerGate } from '../../base/use-buyer-gate'
import type { Shop } from '../base/shop'
import type { RewardVoucher } from '../base/shop-api'
import type { ShopInfo } from '../base/shop-info'
import { shortMoney } from '../base/short-amounts'

interface FollowDialogProps {
  shop: Shop
  voucher: RewardVoucher
  onFollow: () => void
  /** The buyer has signed in to follow the shop. */
  onLogin: () => void
}

/** Offers a voucher for following the shop. */
export function FollowDialog({ shop, voucher, onFollow, onLogin }: FollowDialogProps) {
  const close = useClose()
  const info = useBloc(shop, { select: ({ details }) => details?.info })
  const { gate } = useBuyerGate({
    screenName: 'ShopHome',
    skipsVerification: true,
    // A method written this way doesn't bind its own name, so the call inside reaches the onLogin
    // of the props and not itself.
    onLogin() {
      onLogin()
      after(100, close)
    },
  })
  // Without loaded details there is no name or logo to show. The return has to stay below the
  // hooks, since React needs the same hooks on every render.
  if (!info) return null
  return (
    <div className="relative pb-16">
      {/* The cross has its place above the voucher. */}
      <div className="relative min-h-190">
        <ZVResourceImage
          image="bg_popup_voucher_shop"
          fit="cover"
          className="absolute inset-0 size-full bg-brand-tint"
        />
        <div className="absolute inset-x-26 top-1/2 -translate-y-1/2">
          <RewardTicket info={info} voucher={voucher} />
        </div>
      </div>
      <div className="p-16 text-center">
        <h2 className="text-18 font-bold text-ink">Chúc mừng bạn!</h2>
        <p className="mt-16 text-15 text-black">{info.name} tặng bạn 1 mã giảm giá khi theo dõi Shop.</p>
      </div>
      <button
        type="button"
        className="mx-16 h-50 w-[calc(100%-32px)] rounded-4 bg-primary text-16 font-bold text-white active:bg-primary-dark"
        onClick={gate(() => {
          // The result isn't awaited, as onFollow returns nothing: the card closes whether or not
          // the shop could be followed, and a toast from useFollowing tells the outcome.
          onFollow()
          // Until it has closed, further taps do nothing.
          return pause(500).then(() => close())
        })}
      >
        Theo dõi Shop nha
      </button>
      <button
        type="button"
        aria-label="Đóng"
        className="absolute top-0 left-0 flex size-52 items-center justify-center text-muted"
        onClick={() => {
          close()
          void shop.loadDetails()
        }}
      >
        <Icon name="close" />
      </button>
    </div>
  )
}

/**
 * The line with the expiry is left out when endTime is undefined. Otherwise endTime is multiplied
 * by 1000, from seconds to milliseconds, before it is formatted.
 */
const RewardTicket = ({ info, voucher }: { info: ShopInfo; voucher: RewardVoucher }) => (
  <Ticket stubWidth={64} stub={<span className="rounded-4 bg-brand px-8 py-2 text-12 text-white">Mới</span>}>
    <div className="flex h-110 flex-col justify-center gap-6 pr-4 pl-12">
      <div className="flex items-center gap-8">
        <Avatar name={info.name} imageUrl={info.logo} isSmallAvatarSize />
        <span className="truncate text-12 text-body">{info.name}</span>
      </div>
      <p className="text-14 leading-18 font-bold text-ink">{offerOf(voucher)}</p>
      {voucher.endTime !== undefined && (
        <p className="text-11 text-muted">
          HSD {new DateTime(voucher.endTime * 1000).format('HH:mm d/M/yyyy')}
        </p>
      )}
    </div>
  </Ticket>
)

/**
 * With value 10 as a percentage, mostValue 50000 and minOrder 200000 this gives "Giảm 10% tối đa
 * 50K đơn từ 200K"; a plain 20000 without a least order gives "Giảm 20K".
 */
function offerOf({ value, isPercent, mostValue, minOrder }: RewardVoucher): string {
  // Only a percentage needs a cap, as a fixed amount is its own. A cap of 0 counts as none.
  const most = isPercent && mostValue ? ` tối đa ${shortMoney(mostValue)}` : ''
  const least = minOrder > 0 ? ` đơn từ ${shortMoney(minOrder)}` : ''
  return `Giảm ${isPercent ? `${value}%` : shortMoney(value)}${most}${least}`
}
