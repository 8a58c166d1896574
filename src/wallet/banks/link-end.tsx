import { sha256 } from '@/platform/crypto/digest'
import { launchUrl } from '@/platform/device/launch-url'
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { rootNavigator } from '@/platform/navigation/navigator'
import { setting } from '@/platform/settings/setting'
import { after } from '@/platform/time/timer'
import type { LinkedCard } from '../base/card-check/link-card'
import { walletClient } from '../base/client/wallet-client'
import { walletServices } from '../base/client/wallet-services'
import { answerHost } from '../base/session/leave-wallet'
import { walletEvents } from '../base/session/wallet-events'
import { walletLaunch } from '../base/session/wallet-launch'
import { walletSession } from '../base/session/wallet-session'
import { trackAnswer } from '../base/session/wallet-tracking'
import { goHome, openPage } from '../base/wallet-pages'
import type { LinkResult } from './link-result-page'

/** What the user reads when their bank or card is linked. */
export interface Linked {
  message: string
  /** Money can come from there. */
  canTopUp?: boolean
}

export const linkedWith = (name: string): Linked => ({
  message: `Bạn đã hoàn tất liên kết thẻ ${name} với Tirsel. Nạp tiền vào ví để tiếp tục trải nghiệm mua sắm`,
})

export const linkedInternationally = ({ isDebitCard }: LinkedCard): Linked => ({
  message: 'Bạn đã hoàn tất liên kết thẻ quốc tế với Ví điện tử Tirsel',
  canTopUp: isDebitCard,
})

/** Ends a link that was made. A shop that had opened the wallet for it gets the new card. */
export async function endLink(linked: Linked): Promise<void> {
  walletEvents.kycChanged.send()
  if (isForShop()) await handOverCard()
  else showLinked(linked)
}

export const showLinked = ({ message, canTopUp = true }: Linked): void =>
  showEnd({
    status: 'success',
    title: 'Liên kết thành công!',
    message,
    ...(canTopUp && { main: { label: 'Nạp tiền vào ví', onTap: topUp } }),
  })

export const showLinkFailure = (): void =>
  showEnd({
    status: 'failure',
    title: 'Liên kết thất bại!',
    message: (
      <>
        {'Đã có lỗi xảy ra khi liên kết thẻ của bạn\nVui lòng thực hiện lại hoặc liên hệ email\n'}
        <button type="button" onClick={() => void launchUrl(`mailto:${support()}`)} className="text-wallet">
          {support()}
        </button>
      </>
    ),
    main: { label: 'Thực hiện lại', onTap: backToLinks },
  })

/** Nobody knows yet: trying again could link it twice. */
export const showLinkPending = (): void =>
  showEnd({
    status: 'unknown',
    title: 'Giao dịch đang chờ xử lý!',
    message:
      '500 anh em chờ chút nhé, giao dịch đang được xử lý nhanh nhất có thể. Thời gian xử lý có thể kéo dài từ 1 phút đến 4 giờ. Xin lỗi anh em vì bất tiện này',
  })

/** Ends by what was found out about it: linked, not linked, or nothing. */
export async function endByLookup(isLinked: boolean | undefined, linked: Linked): Promise<void> {
  if (isLinked) await endLink(linked)
  else showLinkPending()
}

/** Shows how it ended, in place of all the pages on which it was done. */
export function showEnd(result: LinkResult): void {
  backToLinks()
  void openPage('bank_link_result', result)
}

/** Back to where the links are listed, or the money is withdrawn. */
export const backToLinks = (): void =>
  rootNavigator.popUntil(({ name = '' }) => ['bank_linking', 'withdraw', 'app_in_app_home'].includes(name))

function topUp(): void {
  goHome()
  void openPage('topup')
}

const support = () => setting('walletSupport.email', 'hotro@tirsel.example')

/** Whether a shop has opened the wallet for a new way to pay, and waits for it. */
const isForShop = (): boolean => /\/tirsel\/(tirsel_link|link_wallet)\b/.test(walletLaunch.state.deepLink)

async function handOverCard(): Promise<void> {
  const { accountId } = walletSession.state
  const path = '/api/mobile/link/get-lastest-card-one-click-id'
  const answer = await walletClient('services', { token: 'wallet' }).post(
    path,
    { AccountId: accountId, Signature: sha256(String(accountId ?? null)) },
    { as: record({ id: strict.text('keydata') }) },
  )
  trackAnswer('main_link_tirsel_action', answer, {
    endpoint: walletServices.services() + path,
    domain: 'tirsel_service',
  })
  if (answer.ok) {
    const card_one_click_id = answer.value.id ?? ''
    // The user sees for a moment that it worked.
    after(1000, () => void answerHost({ error_code: '1', card_one_click_id }))
    return
  }
  const { failure } = answer
  await answerHost({ error_code: '0', error_message: failure.kind === 'refused' ? failure.message : '' })
}
