import { WideButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { convertToTitleCase } from '@/grocery/base/core/convert-to-title-case'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackReferralSuccess } from '@/grocery/base/tracking/referral-events'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { useClose } from '@/platform/navigation/use-route'
import { SliderBanner } from '../banners/slider-banner'
import type { ReferralBuyerVoucher } from '../vouchers/buyer-voucher'
import { copyVoucherCode } from '../vouchers/copy-voucher-code'
import type { ReferralData } from './referral-data'
import { hasRewards, ReferralRedeemListBlock } from './referral-redeem-list-block'

interface RedeemVoucherProps {
  code: string
  data: ReferralData
}

/** Confirms the code, and shows what it has brought. */
export function RedeemVoucher({ code, data }: RedeemVoucherProps) {
  const close = useClose()
  const isRewarded = hasRewards(data)
  const goShopping = () => {
    close()
    void goToUrl(groceryAddresses.WEB_HOME_URL())
  }
  const spend = ({ voucherCode }: ReferralBuyerVoucher, position: number) => {
    if (voucherCode === '') return
    const sourcePageId = 'og_referral_input'
    trackReferralSuccess({ action: 'click', sourcePageId, coupon: voucherCode, position })
    void copyVoucherCode(voucherCode)
    goShopping()
  }
  return (
    <>
      <div className="shrink-0 pt-8">
        <SheetHeading title="Dùng mã giới thiệu Grelby" showBottomBorder />
      </div>
      <div className="min-h-0 grow">
        <Scroller className="bg-surface">
          <section className="flex flex-col gap-24 rounded-b-12 bg-white p-16 shadow-[0_4px_12px_rgb(15_30_41/8%)]">
            <div className="flex flex-col items-center gap-8">
              <ZVResourceImage image="icon24_circle_checked" width={24} height={24} iconColor="#449460" />
              <h3 className="max-w-full truncate text-16 font-bold text-[#449460]">
                Đã nhập mã giới thiệu thành công
              </h3>
            </div>
            <dl className="grid grid-cols-[auto_minmax(0,1fr)] gap-x-16 gap-y-12">
              <InfoRow label="Mã giới thiệu đã nhập:" value={code} />
              <InfoRow
                label="Tên người giới thiệu:"
                value={convertToTitleCase(data.referralInfo.partnerFullName)}
              />
            </dl>
            {!isRewarded && <WideButton label="Tiếp tục mua" onTap={goShopping} />}
          </section>
          {isRewarded && <ReferralRedeemListBlock data={data} onUseVoucher={spend} onUse={goShopping} />}
          <SliderBanner pageId="og_referral_success" banners={data.banners} />
        </Scroller>
      </div>
    </>
  )
}

const InfoRow = ({ label, value }: { label: string; value: string }) => (
  <>
    <dt className="text-muted">{label}</dt>
    <dd className="truncate text-right font-bold">{value}</dd>
  </>
)
