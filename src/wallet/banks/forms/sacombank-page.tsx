/*
 * Collects the holder's name and identity number, sends them to start a link, and opens the HTML
 * that comes back as Sacombank's page. If both values are known when the page opens, the request
 * goes out without a tap. The result is read from the address on which the bank's page stops, and
 * counts only if that address is on a host of our own.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { textFromBase64 } from '@/platform/format/base64'
import { isOwnHost, parseAddress } from '@/platform/navigation/address'
import { nameOnCard } from '../../base/card-check/name-on-card'
import { openBankPage } from '../../base/kit/bank-page'
import { Field } from '../../base/kit/field'
import { showAlert } from '../../base/kit/show-alert'
import { type Send, useRequest } from '../../base/kit/use-request'
import { walletSession } from '../../base/session/wallet-session'
import { startSacombankLink } from '../link-api'
import { LinkFlow } from '../link-flow'
import { isIdentityNumber, knownIdentity } from './identity'
import { IdentityField } from './identity-field'
import { LinkFormFrame } from './link-form-frame'

/** Asks who holds the card; the rest is typed on Sacombank's own page. */
export default function SacombankPage() {
  const { isLoading, send } = useRequest()
  const [holder, setHolder] = useState(nameOnCard())
  const [identity, setIdentity] = useState(() => knownIdentity(walletSession.state))
  const submit = () => void linkSacombank(holder, identity.trim(), send)

  // Nothing is left to ask when the wallet knows its user.
  const begin = useEffectEvent(() => {
    // Leaves the form to the user if either value is missing.
    if (identity !== '' && holder !== '') submit()
  })
  // The empty list ties this to the opening of the page. Run after each render, it would submit
  // while the user is still typing the second field.
  useEffect(() => begin(), [])
  return (
    <LinkFormFrame
      title="Liên kết Sacombank"
      guide="sacombank"
      isLoading={isLoading}
      isComplete={holder !== '' && isIdentityNumber(identity)}
      onSubmit={submit}
      button="Liên kết"
    >
      <Field
        title="Họ tên chủ thẻ"
        kind="name"
        maxLength={50}
        placeholder="Nhập họ tên chủ thẻ"
        value={holder}
        onChange={setHolder}
      />
      <IdentityField value={identity} onChange={setIdentity} />
    </LinkFormFrame>
  )
}

async function linkSacombank(holder: string, identity: string, send: Send): Promise<void> {
  const flow = new LinkFlow()
  const started = await send(() => startSacombankLink(holder, identity))
  if (!started?.ok) return
  const html = readPage(started.value.content)
  if (!html) return showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
  // Stops only where the result path also carries a status of SUCCESS or FAIL in its query, so the
  // same path without a status doesn't end the visit.
  const end = await openBankPage({
    title: 'Liên kết Sacombank',
    html,
    stopAt: '^[^?#]*linkbank/stp/result-link-bank[^#]*[?&]status=(SUCCESS|FAIL)',
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
  })
  // The user left before a result came, so there is none to show.
  if (end === undefined) return
  // An address that can't be parsed or is on a foreign host proves neither success nor failure,
  // hence pending. On our own host anything but SUCCESS is a failure, with the message taken from
  // the address.
  const address = parseAddress(end)
  // Any site could say that it worked.
  if (!address || !isOwnHost(address.hostname)) flow.showPending()
  else if (address.searchParams.get('status') === 'SUCCESS')
    await flow.linked({
      message:
        'Bạn đã hoàn tất liên kết thẻ Sacombank với Tirsel\n Nạp tiền vào ví để tiếp tục trải nghiệm mua sắm',
    })
  else
    flow.show({
      status: 'failure',
      title: 'Liên kết thất bại!',
      message: address.searchParams.get('message'),
    })
}

/** Comes in the Base64 of addresses. */
function readPage(content = ''): string {
  // Puts back the two signs that differ from plain Base64: 'a-b_' becomes 'a+b/'. Content that
  // can't be decoded becomes '', which makes `linkSacombank` show an alert instead of opening a
  // page.
  try {
    return textFromBase64(content.replaceAll('-', '+').replaceAll('_', '/'))
  } catch {
    return ''
  }
}
