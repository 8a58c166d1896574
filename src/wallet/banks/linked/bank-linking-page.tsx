/*
 * Lists what is linked to the wallet under three tabs and leads to adding more. The chosen tab is
 * the filter of one `PagedList`, so the tab bar, the fetching and the pay-later offer follow the
 * same state. `fetchLinks` turns that purpose into rows, and each row, a bank or a partner's
 * wallet, reports changes through `refresh`, which also runs when the page resumes. The pay-later
 * account is loaded apart from the list, and this page asks for it only when the launch link came
 * from the grocery.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { useLifecycle } from '@/platform/navigation/use-route'
import { ok, type Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { WalletFailure } from '../../base/client/open-answer'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { Picture } from '../../base/kit/picture'
import {
  fetchLinkedBanks,
  fetchWithdrawableBanks,
  type LinkedBank,
  type WithdrawableBank,
} from '../../base/linked-banks/linked-banks'
import { fetchPayLaterAccount } from '../../base/pay-later-account'
import { walletLaunch } from '../../base/session/wallet-launch'
import { openPage } from '../../base/wallet-pages'
import { BankRow } from './bank-row'
import { PartnerRow } from './partner-row'
import { PayLaterOffer } from './pay-later-offer'
import { fetchPaymentSources, type PaymentSource, partnerWallets } from './payment-sources'

type Purpose = keyof typeof purposes

const purposes = { topup: 'Nạp tiền', withdraw: 'Rút tiền', pay: 'Thanh toán' }

/** One of these. */
interface Link {
  /**
   * Prefixed by kind, so a bank and a partner that share the number 7 stay apart as `bank 7` and
   * `wallet 7`.
   */
  id: string
  bank?: LinkedBank | WithdrawableBank
  partner?: PaymentSource
}

/** The banks, cards and other wallets that are linked, by what they are for. */
export default function BankLinkingPage() {
  // Shops that lead here want to be paid.
  const [first] = useState<Purpose>(() => (isForGrocery() ? 'pay' : 'topup'))
  const links = useOwnBloc(
    () =>
      new PagedList<Link, readonly Link[], Purpose>({
        fetch: (_, purpose) => fetchLinks(purpose),
        itemsOf: (all) => all,
        // `fetchLinks` brings the whole list at once, so there is no further page to ask for.
        hasMore: () => false,
        idOf: ({ id }) => id,
        filter: first,
      }),
  )
  const purpose = useBloc(links, { select: ({ filter }) => filter })
  // The ways to pay don't wait for this one.
  const payLater = useOwnBloc(() => new Fetched(fetchPayLaterAccount))
  const { answer: account } = useBloc(payLater)
  // As an effect event it stays out of the effect's dependencies, so the effect below runs on
  // mount and not after each render.
  const askForOffer = useEffectEvent(() => void (isForGrocery() && payLater.load()))
  useEffect(() => askForOffer(), [])
  // Takes a successful answer that holds no account. An answer that failed or hasn't come is not
  // the same thing: both fail the `ok === true` test, so nobody is offered an account merely
  // because theirs couldn't be read.
  const isOffered = purpose === 'pay' && account?.ok === true && account.value === undefined
  const refresh = () => {
    void links.refresh()
    askForOffer()
  }
  // A link may have been made meanwhile.
  useLifecycle({ onResume: refresh })
  const add = () => void openPage('choose_bank')
  return (
    <PageFrame
      title="Tài khoản liên kết"
      isStill
      footer={<MainButton label="Thêm tài khoản liên kết" onTap={add} />}
    >
      <div className="flex h-full flex-col">
        <div role="tablist" aria-label="Mục đích" className="flex shrink-0 border-line border-b">
          {(Object.keys(purposes) as Purpose[]).map((id) => (
            <button
              key={id}
              type="button"
              role="tab"
              aria-selected={id === purpose}
              onClick={() => id !== purpose && void links.load(id)}
              className="h-48 grow border-transparent border-b-2 text-14 text-muted aria-selected:border-wallet aria-selected:font-medium aria-selected:text-wallet"
            >
              {purposes[id]}
            </button>
          ))}
        </div>
        <div className="min-h-0 grow">
          <PagedListView
            list={links}
            label="Tài khoản liên kết"
            empty={isOffered ? <PayLaterOffer /> : <NoLinks />}
            end={isOffered && <PayLaterOffer />}
          >
            {({ bank, partner }) =>
              bank ? (
                <BankRow bank={bank} onChanged={refresh} />
              ) : (
                partner && <PartnerRow partner={partner} onChanged={refresh} />
              )
            }
          </PagedListView>
        </div>
      </div>
    </PageFrame>
  )
}

async function fetchLinks(purpose: Purpose): Promise<Result<readonly Link[], WalletFailure>> {
  if (purpose === 'pay') return fetchWaysToPay()
  // Withdrawal has a call of its own, whose rows carry `allowWithdraw`; `BankRow` tells the two
  // kinds of bank apart by that field.
  const answer = await (purpose === 'topup' ? fetchLinkedBanks('topup') : fetchWithdrawableBanks())
  return answer.ok ? ok(linksOf(answer.value)) : answer
}

async function fetchWaysToPay(): Promise<Result<readonly Link[], WalletFailure>> {
  // Neither request needs the other's answer, so they run side by side. If either fails the whole
  // tab fails, as half a list would look as though links had gone; if both fail, the banks'
  // failure is the one returned.
  const [banks, sources] = await Promise.all([fetchLinkedBanks('all'), fetchPaymentSources()])
  if (!banks.ok) return banks
  if (!sources.ok) return sources
  const partners = partnerWallets(sources.value).map((partner) => ({
    id: `wallet ${partner.walletId}`,
    partner,
  }))
  // Banks come first, then the partners in the order `partnerWallets` gives them. Partners that
  // aren't linked yet are among these rows, so this tab can have rows for a user without a single
  // link.
  return ok([...linksOf(banks.value), ...partners])
}

/**
 * Matches only where `ref` opens the query: a link with `?ref=og&x=1` counts, one with
 * `?x=1&ref=og` doesn't.
 */
const isForGrocery = () => walletLaunch.state.deepLink.includes('?ref=og')

const linksOf = (banks: readonly (LinkedBank | WithdrawableBank)[]): Link[] =>
  banks.map((bank) => ({ id: `bank ${bank.bankListID}`, bank }))

const NoLinks = () => (
  <div className="flex flex-col items-center px-16 pt-32 text-center">
    <Picture url="assets/images/nobanklink.png" width={177} height={169} />
    <h2 className="mt-32 text-16 font-bold">Bạn chưa có tài khoản liên kết</h2>
    <p className="mt-12 text-14 font-medium text-ink/50 whitespace-pre-line">
      {'Liên kết tài khoản ngân hàng ngay để trải\nnghiệm phong cách thanh toán mới'}
    </p>
  </div>
)
