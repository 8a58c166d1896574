import { session } from '@/common/session/session'
import { bool, int, list, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { reminderFields } from '../../base/blocks/reminder'
import { savingFailure } from '../../base/saving-failure'
import { createEventClient, dataWhen } from '../../base/services/event-client'

/** A voucher as the page names it. */
export const BlockVoucher = record({
  code: text(),
  image: text(),
  title: text(),
  id: text('voucher_id'),
  campaignId: text('cashback_campaign_id'),
  type: maybe.int('voucher_type'),
  /** Shows until when it is valid in place of the code. */
  hidesCode: bool('is_hide_info_display'),
  hidesRemain: bool('is_hide_remain_display'),
  ...reminderFields,
})
export type BlockVoucher = Of<typeof BlockVoucher>

/** How it stands with a voucher now. */
export const VoucherState = record({
  code: text(),
  /** See `stateOf`. */
  status: maybe.int(),
  remain: int(),
  /** Seconds since 1970: when it opens or comes back, and when it ends. */
  startTime: int('start_time'),
  endTime: int('end_time'),
})
export type VoucherState = Of<typeof VoucherState>

/** The vouchers of newer pages are told and saved by newer forms of the services. */
export type VoucherVersion = 'v2' | 'v3'

/** In the order of the vouchers; the last ones may be missing. */
export const fetchVoucherStates = (vouchers: readonly BlockVoucher[], version: VoucherVersion) =>
  infoClient.post(
    `event/cashback/voucher/info-${version}`,
    vouchers.map(({ code, id, campaignId, type }, index) => ({
      code,
      index,
      ...(campaignId.trim() && { cashback_campaign_id: campaignId }),
      ...(id.trim() && { voucher_id: id }),
      voucher_type: type ?? null,
    })),
    { as: list(VoucherState) },
  )

/** Puts a voucher into the buyer's wallet, and answers what to tell them. */
export async function saveCashbackVoucher(
  { id, campaignId, type }: BlockVoucher,
  code: string,
  version: VoucherVersion,
): Promise<{ isSaved: boolean; message: string }> {
  const token = session.user.state?.accessToken
  if (!token) return { isSaved: false, message: failed }
  const body = {
    code,
    voucher_type: type ?? null,
    cashback_campaign_id: campaignId || null,
    ...(id && { voucher_id: id }),
  }
  const answer = await walletClient.post(`event/cashback/wallet/add-${version}`, body, {
    headers: { Authorization: token },
  })
  if (answer.ok) return { isSaved: true, message: 'Lưu mã thành công. Vào "Ưu đãi của tôi" để xem chi tiết.' }
  const refusal = answer.failure.kind === 'refused' ? answer.failure.message : ''
  return { isSaved: false, message: savingFailure(answer.failure, refusal || failed) }
}

const failed = 'Lưu mã thất bại. Vui lòng thử lại.'
const infoClient = createEventClient({ open: dataWhen('error', 0) })
const walletClient = createEventClient({ open: dataWhen('status', 1) })
