import type {
  VoucherCampaignEntity,
  VoucherCampaignSection,
  VoucherCampaignSnackBar,
} from './voucher-campaign-section'

type Notice = Pick<VoucherCampaignSnackBar, 'title' | 'message'>

export type VoucherSaving = { isAble: true } | { isAble: false; notice: Notice }

/** Whether the buyer may save the voucher, so many seconds after the campaign was loaded; otherwise what to tell. */
export function checkVoucherSaving(
  section: VoucherCampaignSection,
  voucher: VoucherCampaignEntity,
  elapsed: number,
): VoucherSaving {
  const { isCountdownSaveVoucher, endingMessage, timestampRemain, snackBar } = section
  if (isCountdownSaveVoucher && endingMessage !== '' && timestampRemain <= 0) {
    return { isAble: false, notice: { title: '', message: endingMessage } }
  }
  if (hasText(voucher.snackBar)) return { isAble: false, notice: voucher.snackBar }

  const wait = snackBar.timestampRemain - elapsed
  if (wait > 0) {
    const message = snackBar.message.replaceAll('{time}', timeText(wait))
    return { isAble: false, notice: { title: snackBar.title, message } }
  }
  const isOver = snackBar.timestampRemain > 0
  return isOver || !hasText(snackBar) ? { isAble: true } : { isAble: false, notice: snackBar }
}

const hasText = ({ title, message }: Notice) => title !== '' || message !== ''

/** A time left, as the vouchers' messages tell it. */
export const timeText = (seconds: number) =>
  seconds < 60 ? `${Math.ceil(seconds)} giây` : `${Math.floor(seconds / 60)} phút`
