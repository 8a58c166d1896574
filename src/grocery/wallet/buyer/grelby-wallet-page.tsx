/*
 * Shows the buyer's wallet with its amount on top and the bank transfer below. One bloc, owned by
 * the page, is handed to the amount and to the support button, so a fetch begun through either
 * also updates this page. Once mounted, the page reports the view, fetches the wallet and compares
 * the amount with the one the previous page passed along. The retry view replaces the content only
 * on `failed`, which the bloc emits when it has no earlier detail to fall back on.
 */
import { useEffect, useEffectEvent } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { priceValue } from '@/grocery/base/core/price-value'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { trackWalletView } from '@/grocery/base/tracking/grelby-wallet-events'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { GrelbyWalletTopUpBankTransferScreen } from '../transfer/grelby-wallet-top-up-bank-transfer-screen'
import { GrelbyWalletBloc } from './grelby-wallet-bloc'
import { showWalletSupport } from './show-wallet-support'
import { WalletAmount } from './wallet-amount'

/** The buyer's wallet for groceries, and how to top it up by a bank transfer. */
export default function GrelbyWalletPage({
  sourcePageId = '',
  prevWalletBalance = '',
}: ArgumentsOf<'ogGrelbyWallet'>) {
  const wallet = useOwnBloc(() => new GrelbyWalletBloc())
  const { status } = useBloc(wallet)
  // As an effect event it reads the current props without being a dependency, so the effect below
  // can keep its empty list and run on mount alone.
  const start = useEffectEvent(async () => {
    trackWalletView({ sourcePageId })
    await wallet.fetch()
    // The page before may still show what was in the wallet then.
    const { amount = '' } = wallet.state.detail?.walletInfo ?? {}
    // A failed first fetch leaves no detail and hence an empty amount. That, or a page that passed
    // no balance, gives nothing to compare and sends no signal.
    const isKnown = amount !== '' && prevWalletBalance !== ''
    // Values are compared, not texts: 25.000đ before and 125.000đ now differ, so the signal goes
    // out.
    if (isKnown && priceValue(amount) !== priceValue(prevWalletBalance))
      pubSub.refreshGrelbyWalletBalance.send()
  })
  useEffect(() => void start(), [])

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar
        title="Ví Grelby"
        showBottomBorder
        actions={[
          <button
            key="support"
            type="button"
            aria-label="Thông tin hỗ trợ"
            onClick={() => void showWalletSupport(wallet)}
            className="flex size-44 items-center justify-center"
          >
            <ZVResourceImage image="icon24_question_circle" width={24} height={24} />
          </button>,
        ]}
      />
      {status === 'failed' ? (
        <NothingFound
          image="img_chi_dai_cry"
          title="Không tải được dữ liệu"
          message="Thử lại sau bạn nhé"
          buttonText="Thử lại"
          onPressed={() => void wallet.fetch()}
        />
      ) : (
        <Scroller className="min-h-0 grow">
          <WalletAmount wallet={wallet} way="transfer" />
          <GrelbyWalletTopUpBankTransferScreen />
        </Scroller>
      )}
    </main>
  )
}
