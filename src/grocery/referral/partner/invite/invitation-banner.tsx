import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { PartnerConfig } from '../partner-api'
import { PartnerPicture, PictureGround } from '../partner-picture'

/** What the partner earns by inviting. */
export const InvitationBanner = ({ config: { commissionPercent, rulesLink } }: { config: PartnerConfig }) => (
  <PictureGround name="images/bg_pink.svg" color="#fef2f2">
    <PartnerPicture
      name="images/group_152.png"
      width="45%"
      height="100%"
      alignment="right bottom"
      className="absolute right-0 bottom-0 -z-1"
    />
    <div className="flex w-[65%] flex-col items-start gap-8 p-16">
      <h2 className="text-16 leading-20 font-bold whitespace-pre-line">
        Rủ bạn mua hàng Grelby
        {commissionPercent && `\nHưởng ${commissionPercent}% hoa hồng cho mỗi đơn thành công`}
      </h2>
      <p className="line-clamp-3 text-body">Càng giới thiệu nhiều người mua, càng gom nhiều tiền</p>
      {rulesLink && (
        <button
          type="button"
          onClick={() => void showZenDeskScreen(rulesLink)}
          className="-my-12 flex items-center gap-4 py-12 text-info"
        >
          Xem thể lệ
          <ZVResourceImage image="icon24_chevron_right" width={16} height={16} iconColor="currentColor" />
        </button>
      )}
    </div>
  </PictureGround>
)
