import { useEffect, useEffectEvent, useRef } from 'react'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { ImageEx } from '@/common/ui/media/image-ex'
import { LongList } from '@/common/ui/scroll/long-list'
import { Scroller } from '@/common/ui/scroll/scroller'
import { usePaging } from '@/common/ui/scroll/use-paging'
import { CentredSpinner } from '@/grocery/base/ui/with-spinner'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import type { ReferralBuyerVoucherEntity } from '../vouchers/buyer-voucher-entity'
import { copyVoucherCode } from '../vouchers/copy-voucher-code'
import { ReferralVoucherItem } from '../vouchers/referral-voucher-item'
import type { ReferralBuyerConfigEntity } from './buyer-config-entity'
import type { PagedListCubit } from './paged-list-cubit'
import type { TrackInvitation } from './track-invitation'

interface ReferralVoucherListTabScreenProps {
  vouchers: PagedListCubit<ReferralBuyerVoucherEntity>
  config: ReferralBuyerConfigEntity
  track: TrackInvitation
}

/** What the buyer got for their friends. A voucher is copied, and the buyer goes on shopping. */
export function ReferralVoucherListTabScreen({ vouchers, config, track }: ReferralVoucherListTabScreenProps) {
  const close = useClose()
  const { items } = useBloc(vouchers)
  const start = useEffectEvent(() => {
    track({ action: 'view', iconName: 'reward' })
    void vouchers.loadMore()
  })
  useEffect(() => start(), [])

  const use = ({ voucherCode }: ReferralBuyerVoucherEntity) => {
    if (voucherCode === '') return
    track({ action: 'click_voucher_purchase', iconName: 'reward', code: voucherCode })
    void copyVoucherCode(voucherCode)
    close()
  }
  return (
    <div className="size-full bg-surface">
      {!items ? (
        <CentredSpinner />
      ) : items.length === 0 ? (
        <VoucherEmptyList onGuide={() => void showZenDeskScreen(config.referralGuidelineZendesk)} />
      ) : (
        <Scroller>
          <Vouchers vouchers={vouchers} onUse={use} />
        </Scroller>
      )}
    </div>
  )
}

interface VouchersProps {
  vouchers: PagedListCubit<ReferralBuyerVoucherEntity>
  onUse: (voucher: ReferralBuyerVoucherEntity) => void
}

function Vouchers({ vouchers, onUse }: VouchersProps) {
  const end = useRef<HTMLDivElement>(null)
  const { items = [], hasMore } = useBloc(vouchers)
  const { paging } = usePaging(end, hasMore ? () => vouchers.loadMore() : undefined)
  return (
    <div className="p-16 pb-[calc(16px+env(safe-area-inset-bottom))]">
      <LongList items={items} keyOf={(_, place) => place} gap={16}>
        {(voucher) => <ReferralVoucherItem voucher={voucher} onUse={() => onUse(voucher)} />}
      </LongList>
      <div ref={end} role="status" className="flex justify-center">
        {paging === 'loading' && (
          <span className="pt-16">
            <BrandSpinner />
          </span>
        )}
      </div>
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
