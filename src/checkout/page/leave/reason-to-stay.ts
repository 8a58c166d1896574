/*
 * Picks the title, text and picture of the leave card by the buyer's vouchers: none in the wallet,
 * some but none in use, or at least one in use.
 */
import { selectedVouchers, type VoucherInfo } from '@/checkout/base/vouchers'

/** What a buyer reads who turns back. */
export interface Reason {
  title: string
  message: string
  image: string
  /** There are vouchers, and none is in use. */
  offersVouchers?: boolean
}

export function reasonToStay(vouchers?: VoucherInfo): Reason {
  if (!vouchers || vouchers.wallet.length === 0) {
    return {
      title: 'Đừng bỏ lỡ sản phẩm yêu thích nhé!',
      message: 'Rất lâu bạn mới chọn được sản phẩm ưng ý. Bạn sẽ ở lại và hoàn tất đơn hàng?',
      image: 'images/image_close_dialog_checkout.png',
    }
  }
  // every is also true for an empty list, so no selection at all and selections with empty codes
  // both count as none in use.
  if (selectedVouchers(vouchers).every(({ code }) => code === '')) {
    return {
      title: 'Đừng bỏ lỡ mã ưu đãi trong ví',
      message: 'Dùng ngay mã ưu đãi sẽ giảm kha khá tiền đấy!',
      image: 'images/image_close_dialog_checkout_without_voucher.png',
      offersVouchers: true,
    }
  }
  return {
    title: 'Đừng bỏ lỡ ưu đãi, thanh toán luôn nhé!',
    message: listening,
    image: 'images/image_close_dialog_checkout.png',
  }
}

/**
 * Exported because LeaveCard compares a reason's message with it.
 */
export const listening = 'Nếu bạn gặp khó khăn khi mua hàng, chúng tôi sẵn sàng lắng nghe ý kiến của bạn.'
