import { textFromBase64 } from '@/platform/format/base64'
import { text } from '@/platform/json/fields'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import { openBankPage } from '../base/kit/bank-page'

const PartnerForm = record({
  /** Where the form goes. */
  address: text('API'),
  merchantMsisdn: text('MerchantMsisdn'),
  senderMsisdn: text('SenderMsisdn'),
  merchantCode: text('MerchantCode'),
  orderId: text('OrderId'),
  version: text('Version'),
  pageSuccess: text('PageSuccess'),
  pageError: text('PageError'),
  /** The partner leads there in the end, with "status" in the query. */
  pageResult: text('PageResult'),
})
type PartnerForm = Of<typeof PartnerForm>

/** What Viettel Money wants to be sent when a wallet is linked or taken off; nothing when it can't be read. */
export function readPartnerForm(data = ''): PartnerForm | undefined {
  try {
    const content = tryParseJson(textFromBase64(data))
    const form = isJsonObject(content) ? PartnerForm.read(content) : undefined
    const isSafe = form && parseAddress(form.address)?.protocol === 'https:' && form.pageResult !== ''
    return isSafe ? form : undefined
  } catch {
    return undefined
  }
}

/** Shows the partner's page, and tells what it says at its end; nothing when the user left it. */
export async function openPartnerForm(
  form: PartnerForm,
  title: string,
): Promise<'success' | 'fail' | undefined> {
  const end = await openBankPage({
    title,
    html: pageOf(form),
    stopAt: `^${form.pageResult.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}(?=[/?#]|$)`,
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
  })
  const status = end === undefined ? null : parseAddress(end)?.searchParams.get('status')
  return status === 'success' || status === 'fail' ? status : undefined
}

/** A page that sends the form by itself. */
function pageOf({ address, ...form }: PartnerForm): string {
  const fields = {
    order_id: form.orderId,
    merchant_msisdn: form.merchantMsisdn,
    sender_msisdn: form.senderMsisdn,
    merchant_code: form.merchantCode,
    version: form.version,
    pageSuccess: form.pageSuccess,
    pageError: form.pageError,
    pageResult: form.pageResult,
  }
  const inputs = Object.entries(fields).map(
    ([name, value]) => `<input type="hidden" name="${name}" value="${escaped(value)}">`,
  )
  return `<!DOCTYPE html><html><body onload="document.forms[0].submit()"><form method="post" action="${escaped(address)}">${inputs.join('')}</form></body></html>`
}

const escaped = (value: string): string =>
  value.replace(/[&"<>]/g, (character) => `&#${character.charCodeAt(0)};`)
