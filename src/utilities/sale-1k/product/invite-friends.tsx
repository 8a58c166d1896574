import { Domain } from '@/common/services/domain'
import { InfoButton } from '@/common/ui/kit/info-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { copyWithToast } from '@/common/ui/toast/copy-with-toast'
import { shareToSystem } from '@/platform/device/social-share'
import { showTicketInfo } from '../ticket-info'
import { InviteRulesButton } from './friends-code'

/** Leads a friend to the product, with the buyer's code. */
export function inviteFriends(slug: string, code: string): Promise<unknown> {
  const link = `${Domain.WEB_URL()}tien-ich/sodo-1k/${encodeURIComponent(slug)}`
  return shareToSystem(`${link}?inviteCode=${encodeURIComponent(code)}`)
}

interface InviteFriendsProps {
  slug: string
  inviteId?: string | undefined
  inviteRules?: string | undefined
  /** How many lucky tickets the buyer has. */
  tickets: number
  /** Below an order that was just paid, where there is more room. */
  isLarge?: boolean
}

/** How many lucky tickets the buyer has, and the code that brings more. */
export function InviteFriends({
  slug,
  inviteId = '',
  inviteRules,
  tickets,
  isLarge = false,
}: InviteFriendsProps) {
  const invite = () => void inviteFriends(slug, inviteId)
  const copy = () => inviteId && copyWithToast(inviteId)
  const ownCode = (
    <p className="flex items-center gap-8">
      <Sign name="ic_coupon" />
      <span className="truncate">Mã giới thiệu của bạn</span>
      <b className="ml-auto truncate">{inviteId}</b>
      <button type="button" aria-label="Sao chép mã" onClick={() => void copy()}>
        <ImageEx url="assets/event1k/ic_copy.png" width={24} height={24} />
      </button>
    </p>
  )
  if (!isLarge) {
    return (
      <div className="flex flex-col gap-13 px-16 py-16 text-14">
        <p className="flex items-center gap-8">
          <Sign name="ic_lucky_ticket" />
          {tickets} phiếu vận may
          <BouncingButton onPressed={invite} className="ml-auto flex items-center gap-8 font-bold">
            Mời bạn bè
            <ImageEx url="assets/event1k/ic_share_detail.png" width={24} height={24} />
          </BouncingButton>
        </p>
        <hr className="border-line" />
        {ownCode}
      </div>
    )
  }
  return (
    <div className="flex flex-col gap-16 bg-white p-16 text-14 text-utility-ink">
      <p className="flex items-center gap-8">
        <Sign name="ic_lucky_ticket" />
        Số phiếu vận may bạn đang có
        <InfoButton label="Phiếu vận may là gì?" onTap={() => void showTicketInfo()} />
        <b className="ml-auto text-16">{tickets}</b>
      </p>
      {ownCode}
      <div className="flex items-center gap-16 rounded-8 bg-brand-tint p-16">
        <p className="min-w-0 grow font-bold">
          Mời bạn chơi ngay - Nhận phiếu vận may trúng thưởng! <InviteRulesButton article={inviteRules} />
        </p>
        <BouncingButton
          scaleFactor={0.9}
          onPressed={invite}
          className="h-24 w-80 shrink-0 rounded-4 bg-brand font-bold text-12 text-white"
        >
          Mời bạn bè
        </BouncingButton>
      </div>
    </div>
  )
}

const Sign = ({ name }: { name: string }) => (
  <ImageEx url={`assets/event1k/${name}.png`} width={24} height={24} className="max-[321px]:hidden" />
)
