/*
 * Builds the small pieces of a coupon row from shared title and button parts. The prompt row puts
 * the title beside a tap area widened by padding that an equal negative margin takes back. No
 * state is kept here; taps go straight to the caller's `onTap`.
 */
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'

/** Invites the buyer to choose a code. */
export const RedeemPromptRow = ({ onTap }: { onTap: () => void }) => (
  <div className="flex h-50 items-center justify-between">
    <CouponTitle>Mã ưu đãi của bạn</CouponTitle>
    <BouncingButton onPressed={onTap} className="-m-8 p-8 text-14 text-info">
      Chọn/nhập mã
    </BouncingButton>
  </div>
)

export const CouponTitle = ({ children }: { children: string }) => (
  <h3 className="flex items-center gap-8 text-14 font-bold">
    <ImageEx url="assets/cashback/ic_coupon.png" className="size-24" />
    {children}
  </h3>
)

/**
 * The button shows nothing but an icon, so `label` is the only text it carries.
 */
export const DeleteCodeButton = ({ onTap }: { onTap: () => void }) => (
  <BouncingButton scaleFactor={0.9} label="Xoá mã ưu đãi" onPressed={onTap} className="relative shrink-0 p-4">
    <Icon name="clear" className="block size-20 text-faint" />
  </BouncingButton>
)
