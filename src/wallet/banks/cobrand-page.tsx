/*
 * Takes an applicant's name, phone and email, registers them, and opens the bank page whose
 * address comes back. Camera and microphone must both be allowed before that page opens. The host
 * app is answered with code 2 when a permission is refused, and with code 1 and the transaction id
 * when the bank page ends with a result. A failed registration sends the host nothing and leaves
 * the form as it was.
 */
import { useState } from 'react'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { checkPermission, type DevicePermission, requestPermission } from '@/platform/device/permissions'
import { isEmail } from '@/platform/format/email'
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { walletClient } from '../base/client/wallet-client'
import { walletServices } from '../base/client/wallet-services'
import { openBankPage, wayBack } from '../base/kit/bank-page'
import { Field } from '../base/kit/field'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { showAlert } from '../base/kit/show-alert'
import { useRequest } from '../base/kit/use-request'
import { answerHost } from '../base/session/leave-wallet'
import { walletLaunch } from '../base/session/wallet-launch'
import { walletSession } from '../base/session/wallet-session'
import { trackAnswer } from '../base/session/wallet-tracking'

/**
 * The keys go into the request body as they are, so renaming one changes what the server receives.
 */
interface Applicant {
  fullname: string
  mobile: string
  email: string
}

/** Applies for a card that VietinBank issues together with a partner. */
export default function CobrandPage() {
  const { isLoading, send } = useRequest()
  // The session only fills in the first values. What the user types stays in this state and isn't
  // written back to the session.
  const [{ fullname, mobile, email }, setApplicant] = useState<Applicant>(() => {
    const { fullName = '', phone = '', email = '' } = walletSession.state
    return { fullname: fullName, mobile: phone, email }
  })
  // Merges into the latest state, so two changes in a row don't undo each other.
  const change = (part: Partial<Applicant>) => setApplicant((last) => ({ ...last, ...part }))

  const apply = async () => {
    // The button checks the trimmed values too, so what was checked is what is sent.
    const trimmed = { fullname: fullname.trim(), mobile: mobile.trim(), email: email.trim() }
    const answer = await send(() => register(trimmed))
    if (!answer?.ok) return
    // A successful answer may still lack the address. Then there is no page to open, and the user
    // gets an alert instead.
    const { url = '', transaction_id = '' } = answer.value
    if (!url) return showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
    // The bank looks at the applicant, and talks to them.
    if (!((await isAllowed('camera')) && (await isAllowed('microphone'))))
      return answerHost({ error_code: '2' })
    // Reached only with both permissions. The microphone isn't asked for once the camera has been
    // refused.
    const end = await openBankPage({
      title: 'Mở thẻ VietinBank',
      url,
      stopAt: wayBack,
      quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
    })
    // Without a result the host hears nothing, and the user is back at the filled form.
    if (end !== undefined) await answerHost({ error_code: '1', transaction_id })
  }
  return (
    <PageFrame
      title="Mở thẻ VietinBank"
      isLoading={isLoading}
      footer={
        <MainButton
          label="Tiếp tục"
          isDisabled={fullname.trim() === '' || mobile.trim().length < 10 || !isEmail(email.trim())}
          onTap={() => void apply()}
        />
      }
    >
      <Field title="Họ và tên" value={fullname} onChange={(text) => change({ fullname: text })} />
      <Field
        title="Số điện thoại"
        kind="digits"
        maxLength={11}
        value={mobile}
        onChange={(text) => change({ mobile: text })}
      />
      <Field
        title="Email"
        keyboard="email"
        value={email}
        onChange={(text) => change({ email: text })}
        validate={(text) => (text === '' || isEmail(text.trim()) ? undefined : 'Email không hợp lệ')}
      />
    </PageFrame>
  )
}

/**
 * Sends the applicant with the account id, or 0 where the session has none, and renames the
 * answer's fields to those that apply reads.
 */
async function register(applicant: Applicant) {
  const path = '/api/mobile/cobrand/cobrand-register-card'
  const answer = await walletClient('services', { token: 'wallet' }).post(
    path,
    {
      accountid: walletSession.state.accountId ?? 0,
      ...applicant,
      cobrandappid: walletLaunch.state.coBrandAppId,
      environment: 'mobileapp',
    },
    { as: record({ url: strict.text('DataUrl'), transaction_id: strict.text('TransactionId') }) },
  )
  // Tracked before the outcome is looked at, so failures are reported as well as successes.
  trackAnswer('view_card_application_vietin_submit', answer, {
    endpoint: walletServices.services() + path,
    domain: 'tirsel_service',
    source: walletLaunch.state.entryPage,
  })
  return answer
}

/** Where the system asks no longer, its settings are opened first. */
async function isAllowed(permission: DevicePermission): Promise<boolean> {
  // A granted permission returns at once, and a denied one can still be asked for directly. Any
  // other status goes through the settings first. In the last two cases the request at the end
  // decides, not the status read here.
  const status = await checkPermission(permission)
  if (status === 'granted') return true
  if (status !== 'denied') await openDeviceSettings('app')
  return (await requestPermission(permission)) === 'granted'
}
