/*
 * Decides what a web view loads. init reads the device id, then emits DoneLoading at once for a
 * foreign address, or for an own page waits until the session has settled on a user. With a token
 * the page is reached through a login redirect, without one directly.
 */
import { Domain } from '@/common/services/domain'
import { finalUser, type UserState, zorvoToken } from '@/common/session/final-user'
import { getDeviceInfo } from '@/common/session/get-device-info'
import { userBloc } from '@/common/session/user-bloc'
import { isOwnPage, mayOpen, parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'
import { Cubit } from '@/platform/state/cubit'

export interface WebViewSource {
  url?: string | undefined
}

export type WebViewScreenState =
  | { id: 'Loading' }
  | { id: 'DoneLoading'; url: string; authorization?: string | undefined; udid: string | undefined }

/** Finds out which address a web view has to load. The firm's own pages are opened with the buyer signed in. */
export class WebViewBloc extends Cubit<WebViewScreenState> {
  readonly #source: WebViewSource
  #stop = () => {}

  constructor(source: WebViewSource) {
    super({ id: 'Loading' })
    this.#source = source
  }

  async init(): Promise<void> {
    const { url = '' } = this.#source
    const { udid } = await getDeviceInfo({ dev: router.dev })
    const link = ownLink(url)
    if (link) {
      // The screen may be gone by now; dispose has then already run and couldn't end a new
      // subscription.
      if (!this.isDisposed) this.#awaitUser(link, udid)
    } else {
      this.emit({ id: 'DoneLoading', url: mayOpen(url) ? url : '', udid })
    }
  }

  override dispose(): void {
    super.dispose()
    this.#stop()
  }

  #awaitUser(link: string, udid: string | undefined): void {
    const open = ({ id, user }: UserState) => {
      if (id === 'INIT' || id === 'LOADING') return
      const authorization = zorvoToken(user)
      // Encoding keeps the link whole: the "&tab=2" of "?id=1&tab=2" would otherwise become a
      // parameter of the login address.
      const url = authorization
        ? `${Domain.CHECKOUT_URL()}general/login/get-session-app/?redirect_url=${encodeURIComponent(link)}`
        : link
      this.emit({ id: 'DoneLoading', url, authorization, udid })
      this.#stop()
    }
    this.#stop = finalUser.subscribe(open)
    // A user who is already known opens the page at once. This comes after the assignment above,
    // so that open can end the subscription.
    open(finalUser.state)
    void userBloc.init()
  }
}

/** The address of one of the firm's own pages, which alone may get the buyer's token. */
function ownLink(url: string): string | undefined {
  const link = parseAddress(url)
  return link && isOwnPage(link) ? link.href : undefined
}
