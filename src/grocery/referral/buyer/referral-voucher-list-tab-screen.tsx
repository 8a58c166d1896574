import { useEffect, useEffectEvent } from 'react'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useCloseOrHome } from '@/grocery/base/core/use-way-home'
import type { ReferralBuyerVoucher } from '../vouchers/buyer-voucher'
import { copyVoucherCode } from '../vouchers/copy-voucher-code'
import { ReferralVoucherItem } from '../vouchers/referral-voucher-item'
import type { ReferralBuyerConfig } from './buyer-config'
import type { ReferralBuyerBloc } from './referral-buyer-bloc'
import type { TrackInvitation } from './track-invitation'

interface ReferralVoucherListTabScreenProps {
  vouchers: ReferralBuyerBloc['vouchers']
  config: ReferralBuyerConfig
  track: TrackInvitation
}

/** What the buyer got for their friends. A voucher is copied, and the buyer goes on shopping. */
export function ReferralVoucherListTabScreen({ vouchers, config, track }: ReferralVoucherListTabScreenProps) {
  const close = useCloseOrHome()
  const start = useEffectEvent(() => track({ action: 'view', iconName: 'reward' }))
  useEffect(() => start(), [])

  const use = ({ voucherCode }: ReferralBuyerVoucher) => {
    if (voucherCode === '') return
    track({ action: 'click_voucher_purchase', iconName: 'reward', code: voucherCode })
    void copyVoucherCode(voucherCode)
    close()
  }
  return (
    <div className="size-full bg-surface">
      <PagedListView
        list={vouchers}
        className="p-16 pb-[env(safe-area-inset-bottom)]"
        empty={<VoucherEmptyList onGuide={() => void showZenDeskScreen(config.referralGuidelineZendesk)} />}
      >
        {(voucher) => (
          <div className="pb-16">
            <ReferralVoucherItem voucher={voucher} onUse={() => use(voucher)} />
          </div>
        )}
      </PagedListView>
    </div>
  )
}

const VoucherEmptyList = ({ onGuide }: { onGuide: () => void }) => (
  <div className="flex size-full flex-col items-center justify-center gap-8 px-16 text-center">
    <ImageEx
      url="packages/online_grocery_app/assets/svg/icon66_nodata.svg"
      width={66}
      height={66}
      className="mb-8"
    />
    <h2 className="text-16 font-medium">Chưa có lịch sử nhận thưởng</h2>
    <p className="text-muted">Mời bạn bè để cùng nhận thưởng bạn nhé</p>
    <button type="button" onClick={onGuide} className="p-8 text-info">
      Hướng dẫn mời bạn
    </button>
  </div>
)
