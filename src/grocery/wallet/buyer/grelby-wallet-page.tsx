import { useEffect, useEffectEvent } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { priceValue } from '@/grocery/core/price-value'
import { pubSub } from '@/grocery/core/pub-sub'
import { trackWalletView } from '@/grocery/core/tracking/grelby-wallet-events'
import { OGAppBar } from '@/grocery/shared/kit/og-app-bar'
import { WidgetEmpty } from '@/grocery/shared/kit/widget-empty'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { GrelbyWalletTopUpBankTransferScreen } from '../transfer/grelby-wallet-top-up-bank-transfer-screen'
import { GrelbyWalletBloc } from './grelby-wallet-bloc'
import { showWalletSupport } from './show-wallet-support'
import { WidgetWalletAmount } from './widget-wallet-amount'

/** The buyer's wallet for groceries, and how to top it up by a bank transfer. */
export default function GrelbyWalletPage({
  sourcePageId = '',
  prevWalletBalance = '',
}: ArgumentsOf<'ogGrelbyWallet'>) {
  const wallet = useOwnBloc(() => new GrelbyWalletBloc())
  const { status } = useBloc(wallet)
  const start = useEffectEvent(async () => {
    trackWalletView({ sourcePageId })
    await wallet.fetch()
    // The page before may still show what was in the wallet then.
    const { amount = '' } = wallet.state.detail?.walletInfo ?? {}
    const isKnown = amount !== '' && prevWalletBalance !== ''
    if (isKnown && priceValue(amount) !== priceValue(prevWalletBalance))
      pubSub.refreshGrelbyWalletBalance.send()
  })
  useEffect(() => void start(), [])

  return (
    <main className="flex size-full flex-col bg-white">
      <OGAppBar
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
        <WidgetEmpty
          image="img_chi_dai_cry"
          title="Không tải được dữ liệu"
          message="Thử lại sau bạn nhé"
          buttonText="Thử lại"
          onPressed={() => void wallet.fetch()}
        />
      ) : (
        <Scroller className="min-h-0 grow">
          <WidgetWalletAmount wallet={wallet} way="transfer" />
          <GrelbyWalletTopUpBankTransferScreen />
        </Scroller>
      )}
    </main>
  )
}
