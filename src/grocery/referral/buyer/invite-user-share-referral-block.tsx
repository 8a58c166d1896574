import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { copyCode } from '../invitation/copy-code'

interface InviteUserShareReferralBlockProps {
  code: string
  onCopy: () => void
  onOpenQrCode: () => void
}

/** The code on the programme's picture, to be copied or scanned. */
export const InviteUserShareReferralBlock = ({
  code,
  onCopy,
  onOpenQrCode,
}: InviteUserShareReferralBlockProps) => (
  <section className="relative isolate flex h-100 flex-col items-center gap-16 px-16 pb-16">
    <ZVResourceImage
      image="img_chia_se_referral"
      fit="cover"
      width="100%"
      height="100%"
      className="absolute inset-0 -z-1"
    />
    <button
      type="button"
      aria-label={`Sao chép mã giới thiệu ${code}`}
      disabled={code === ''}
      onClick={() => {
        onCopy()
        void copyCode(code, 64)
      }}
      className="flex h-32 w-full shrink-0 items-center gap-8 rounded-4 border border-dashed border-line-strong bg-white/80 px-12"
    >
      <span className="grow truncate text-left text-body">Mã giới thiệu</span>
      <span className="truncate font-bold">{code}</span>
      <ZVResourceImage image="icon16_blue_copy" width={16} height={16} />
    </button>
    <button
      type="button"
      onClick={onOpenQrCode}
      className="flex h-35 w-128 shrink-0 items-center justify-center gap-8 rounded-4 bg-[#449460] text-12 font-bold text-white active:brightness-92"
    >
      <ZVResourceImage image="icon16_qrcode" width={16} height={16} iconColor="currentColor" />
      Mã QR của tôi
    </button>
  </section>
)
