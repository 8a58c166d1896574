import { showToast } from '@/common/ui/toast/show-toast'
import { sha256 } from '@/platform/crypto/digest'
import { launchUrl } from '@/platform/device/launch-url'
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { rootNavigator } from '@/platform/navigation/navigator'
import { setting } from '@/platform/settings/setting'
import { after, pause } from '@/platform/time/timer'
import type { LinkedCard } from '../base/card-check/link-card'
import { walletClient } from '../base/client/wallet-client'
import { walletServices } from '../base/client/wallet-services'
import { answerHost, type WalletAnswer } from '../base/session/leave-wallet'
import { walletEvents } from '../base/session/wallet-events'
import { walletLaunch } from '../base/session/wallet-launch'
import { walletSession } from '../base/session/wallet-session'
import { trackAnswer } from '../base/session/wallet-tracking'
import { goHome, openPage } from '../base/wallet-pages'
import type { LinkResult } from './link-result-page'

/** What the user reads when their bank or card is linked. */
export interface Linked {
  title?: string
  message: string
  /** What follows, beside the way home: a top-up, as long as money can come from there. */
  next?: 'topUp' | 'links' | 'none'
}

export const linkedWith = (name: string): Linked => ({
  message: `Bạn đã hoàn tất liên kết thẻ ${name} với Tirsel. Nạp tiền vào ví để tiếp tục trải nghiệm mua sắm`,
})

export const linkedInternationally = ({ isDebitCard }: LinkedCard): Linked => ({
  message: 'Bạn đã hoàn tất liên kết thẻ quốc tế với Ví điện tử Tirsel',
  next: isDebitCard ? 'topUp' : 'none',
})

/**
 * Tells how linking a bank or a card has ended. Make one as that begins: who has left the wallet since isn't called back.
 */
export class LinkFlow {
  readonly #first = rootNavigator.state[0]

  /** The link was made. A shop that had opened the wallet for it gets the new card. */
  linked = (linked: Linked): Promise<void> => this.#end(() => this.showLinked(linked))

  /** The same, where a word on the way back to the links is enough. */
  added = (): Promise<void> =>
    this.#end(() => {
      showToast('Bạn đã thêm thẻ thành công')
      after(500, this.#backToLinks)
    })

  showLinked = ({ title = 'Liên kết thành công!', message, next: usual = 'topUp' }: Linked): void => {
    // Bills wait for what has been linked.
    const next = rootNavigator.state.some(({ name }) => name === 'billing_payment_source') ? 'links' : usual
    this.show({
      status: 'success',
      title,
      message,
      ...(next === 'topUp' && { main: { label: 'Nạp tiền vào ví', onTap: topUp } }),
      ...(next === 'links' && { main: { label: 'Xem tài khoản liên kết', onTap: this.#backToLinks } }),
    })
  }

  showFailure = (): void =>
    this.show({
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
      main: { label: 'Thực hiện lại', onTap: this.#backToLinks },
    })

  /** Nobody knows yet: trying again could link it twice. */
  showPending = (): void =>
    this.show({
      status: 'unknown',
      title: 'Giao dịch đang chờ xử lý!',
      message:
        '500 anh em chờ chút nhé, giao dịch đang được xử lý nhanh nhất có thể. Thời gian xử lý có thể kéo dài từ 1 phút đến 4 giờ. Xin lỗi anh em vì bất tiện này',
    })

  /** Ends by what was found out about it: linked, not linked, or nothing. */
  async endByLookup(isLinked: boolean | undefined, linked: Linked): Promise<void> {
    if (isLinked) await this.linked(linked)
    else this.showPending()
  }

  /** Shows how it ended, in place of all the pages on which it was done. */
  show(result: LinkResult): void {
    if (this.#isLeft) return
    this.#backToLinks()
    void openPage('bank_link_result', result)
  }

  get #isLeft(): boolean {
    return !this.#first || !rootNavigator.isOpen(this.#first)
  }

  async #end(show: () => void): Promise<void> {
    walletEvents.kycChanged.send()
    if (this.#isLeft) return
    if (!isForShop()) return show()
    const answer = await fetchNewCard()
    // The user sees for a moment that it worked.
    if (answer.error_code === '1') await pause(1000)
    if (!this.#isLeft) await answerHost(answer)
  }

  /** Back to where the links are listed, a bill is paid or the money is withdrawn. */
  readonly #backToLinks = (): void => {
    if (!this.#isLeft)
      rootNavigator.popUntil(({ name = '' }) =>
        ['bank_linking', 'billing_payment_source', 'withdraw', 'app_in_app_home'].includes(name),
      )
  }
}

function topUp(): void {
  goHome()
  void openPage('topup')
}

const support = () => setting('walletSupport.email', 'hotro@tirsel.example')

/** Whether a shop has opened the wallet for a new way to pay, and waits for it. */
const isForShop = (): boolean => /\/tirsel\/(tirsel_link|link_wallet)\b/.test(walletLaunch.state.deepLink)

/** What the shop is told. */
async function fetchNewCard(): Promise<WalletAnswer> {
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
  if (answer.ok) return { error_code: '1', card_one_click_id: answer.value.id ?? '' }
  const { failure } = answer
  return { error_code: '0', error_message: failure.kind === 'refused' ? failure.message : '' }
}
