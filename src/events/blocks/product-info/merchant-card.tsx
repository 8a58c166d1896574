import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { Avatar } from '@/common/ui/kit/avatar'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { DevaRore } from '../products/deva-rore'
import type { Merchant } from './merchant'

interface MerchantCardProps {
  /** Nothing while it is being asked for. */
  merchant: Merchant | undefined
  onTap?: () => void
}

/** Who sells the product; a tap leads to the shop. */
export const MerchantCard = ({ merchant, onTap }: MerchantCardProps) => (
  <button
    type="button"
    disabled={!merchant}
    aria-busy={!merchant}
    onClick={onTap}
    className="block w-full p-16 text-left text-14 text-ink enabled:active:bg-surface"
  >
    <span className="flex items-center justify-between">
      Thông tin nhà cung cấp
      <ActionArrow size={16} />
    </span>
    <span className="mt-12 flex items-center gap-12">
      {merchant ? (
        <>
          <span className="relative shrink-0">
            <Avatar name={merchant.name} imageUrl={merchant.logo} />
            {merchant.onlineStatus === 'online' && (
              <span className="absolute right-0 bottom-0 size-12 rounded-full border-2 border-white bg-success" />
            )}
          </span>
          <span className="min-w-0">
            <span className="flex items-center gap-6">
              <b className="truncate">{merchant.name}</b>
              {merchant.isDevaRore && <DevaRore />}
              {merchant.level > 2 && (
                <span className="shrink-0 rounded-full bg-[#fff3c4] px-8 text-11 leading-18 text-[#997600]">
                  Uy Tín {'★'.repeat(Math.min(merchant.level - 2, 3))}
                </span>
              )}
            </span>
            <span className="block truncate text-12 text-muted">{merchant.warehouse}</span>
          </span>
        </>
      ) : (
        <>
          <ShimmerContainer className="size-40 rounded-full" />
          <span className="flex flex-col gap-6">
            <ShimmerContainer className="h-18 w-100 rounded-4" />
            <ShimmerContainer className="h-16 w-60 rounded-4" />
          </span>
        </>
      )}
    </span>
  </button>
)
