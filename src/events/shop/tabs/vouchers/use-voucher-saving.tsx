import { Domain } from '@/common/services/domain'
import { showForAWhile } from '@/common/ui/toast/show-for-a-while'
import { showToast } from '@/common/ui/toast/show-toast'
import { router } from '@/platform/navigation/router'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { savingFailure } from '../../../base/saving-failure'
import { useBuyerGate } from '../../../base/use-buyer-gate'
import { type ShopVoucher, savedVouchers, saveShopVoucher } from './voucher-api'

/** Lets the buyer save a voucher. Who isn't signed in does so first; the tap goes on afterwards. */
export function useVoucherSaving({ code }: ShopVoucher, onSaved?: () => void) {
  const isSaved = useBloc(savedVouchers, { select: (codes) => codes.includes(code) })
  const save = useOneAtATime(async () => {
    if (savedVouchers.state.includes(code)) return
    const answer = await saveShopVoucher(code)
    if (answer.ok) {
      showSaved()
      onSaved?.()
    } else {
      const text = savingFailure(answer.failure, 'Nhận mã giảm giá thất bại. Vui lòng thử lại!')
      showToast(text, { status: 'error', ...lasting })
    }
  })
  const { gate } = useBuyerGate({ screenName: 'shop_home', skipsVerification: true, onLogin: save })
  return { isSaved, save: gate(save) }
}

/** It stays above all pages: its link works wherever the buyer is by then. */
function showSaved(): void {
  const hide = showForAWhile(
    <div
      role="status"
      className="flex items-center gap-8 rounded-8 bg-ink p-12 text-14 leading-18 text-white"
    >
      <p className="min-w-0 grow">
        Mã giảm giá đã được lưu vào <b>Ví ưu đãi</b>
      </p>
      <button
        type="button"
        className="-my-8 px-12 py-8 text-12 font-bold"
        onClick={() => {
          hide()
          router.showDelay(`${Domain.PROFILE_URL()}ma-giam-gia/?tab=shop`)
        }}
      >
        Xem
      </button>
    </div>,
    lasting,
  )
}

/** There is much to read. */
const lasting = { duration: 10_000 }
