/*
 * Links a partner's wallet in two calls: the first sends the holder's details and brings back a
 * form, the second returns that form with the code the holder has received. The fields start with
 * what the session and the card check already know, and can be edited. On closing, the page gives
 * true to `linkPartner`, which awaits it, and the list is then reloaded.
 */
import { useState } from 'react'
import { showToast } from '@/common/ui/toast/show-toast'
import { useClose } from '@/platform/navigation/use-route'
import { nameOnCard } from '../../base/card-check/name-on-card'
import { mayHaveHappened } from '../../base/client/open-answer'
import { askToConfirm } from '../../base/confirm/ask-to-confirm'
import { type CodeAnswer, codeAnswer } from '../../base/confirm/code-answer'
import { Field } from '../../base/kit/field'
import { useRequest } from '../../base/kit/use-request'
import { walletSession } from '../../base/session/wallet-session'
import { partners } from '../bank-ids'
import { isIdentityNumber, knownIdentity } from '../forms/identity'
import { IdentityField } from '../forms/identity-field'
import { LinkFormFrame } from '../forms/link-form-frame'
import { finishSmartPayLink, type SmartPayHolder, startSmartPayLink } from '../link-api'

/** Links a SmartPay wallet: asks whose it is, and for the code that its holder gets. */
export default function SmartPayPage() {
  const close = useClose<boolean>()
  const { isLoading, send } = useRequest()
  const [name, setName] = useState(nameOnCard())
  const [phone, setPhone] = useState(walletSession.state.phone ?? '')
  const [identity, setIdentity] = useState(() => knownIdentity(walletSession.state))

  const link = async () => {
    // Built once and used for both calls, so the details sent with the code are those the first
    // call was made with.
    const holder = { AccountName: name, SocialId: identity.trim(), Mobile: phone }
    const started = await send(() => startSmartPayLink(partners.smartPay, holder))
    if (!started?.ok) return
    const end = await confirm(holder, started.value.form ?? '')
    // An 'unknown' end closes the page as well, but without claiming success. With no end at all
    // the page stays open and keeps what was typed.
    if (end === 'linked') showToast('Liên kết thành công!')
    // The list tells, when nobody else does.
    if (end) close(true)
  }
  return (
    <LinkFormFrame
      title="Liên kết SmartPay"
      isLoading={isLoading}
      isComplete={name !== '' && phone.length >= 10 && isIdentityNumber(identity)}
      onSubmit={() => void link()}
    >
      <Field title="Họ và tên" kind="name" maxLength={50} value={name} onChange={setName} />
      <Field title="Số điện thoại" kind="digits" maxLength={11} value={phone} onChange={setPhone} />
      <IdentityField value={identity} onChange={setIdentity} />
    </LinkFormFrame>
  )
}

const confirm = (holder: SmartPayHolder, request: string) =>
  askToConfirm({
    by: 'code',
    phone: holder.Mobile,
    confirm: async (code): Promise<CodeAnswer<'linked' | 'unknown'>> => {
      const answer = await finishSmartPayLink(partners.smartPay, holder, request, code)
      if (answer.ok) return { end: 'linked' }
      // A failure after which the link may exist ends the dialog as 'unknown', so the code isn't
      // asked for again. Other failures go through `codeAnswer`, which turns them into the
      // dialog's reply.
      return mayHaveHappened(answer.failure) ? { end: 'unknown' } : codeAnswer<'linked'>(answer)
    },
  })
