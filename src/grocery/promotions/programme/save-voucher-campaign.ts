/*
 * Posts the id of a voucher scheme and hands back the server's answer with the time left already
 * written into its message; a request that fails comes out as one fixed word.
 */
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { timeText } from '@/grocery/base/vouchers/check-voucher-saving'
import { VoucherCampaignSaving } from './voucher-campaign-saving'

/** Gives the buyer the voucher. The server may also refuse it, with a message. */
export async function saveVoucherCampaign(
  schemeId: number,
): Promise<VoucherCampaignSaving | 'voucher_saving_failed'> {
  const answer = await groceryClient.post(
    '/voucher/add',
    { scheme_id: schemeId },
    { as: VoucherCampaignSaving },
  )
  return answer.ok ? withTime(answer.value) : 'voucher_saving_failed'
}

function withTime(saving: VoucherCampaignSaving): VoucherCampaignSaving {
  const { message, timestampRemain } = saving
  if (timestampRemain <= 0 || !message.includes('{time}')) return saving
  // With 600 seconds left, "Còn {time}, đúng {time}" becomes "Còn 10 phút, đúng 10 phút". The -1
  // marks the time as used, so nobody counts it again.
  return { ...saving, message: message.replaceAll('{time}', timeText(timestampRemain)), timestampRemain: -1 }
}
