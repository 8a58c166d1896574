import { useEffect } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useClose } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { WaitingDots } from '../../base/kit/loading-marks'
import { PageFrame } from '../../base/kit/page-frame'
import { tellIfSessionOver } from '../../base/kit/tell-failure'
import { isFirm } from '../../base/session/account-info'
import { walletSession } from '../../base/session/wallet-session'
import { openByName, openPage, type Pages } from '../../base/wallet-pages'
import { BankSearch } from './bank-search'
import { type BankToAdd, fetchBanksToAdd } from './linking-api'

/** Chooses the bank of an account that money is to be withdrawn to. */
export default function ChooseBankPage({ linked = [] }: Pages['withdraw_choose_bank']['arguments']) {
  const offer = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchBanksToAdd())))
  const { isLoading, answer } = useBloc(offer)
  useEffect(() => void offer.load(), [offer])
  const close = useClose<boolean>()
  const account = useBloc(walletSession, { select: (session) => session.account })

  const choose = useOneAtATime(async (bank: BankToAdd) => {
    if (await openPage('withdraw_add_account', { bank })) close(true)
  })
  const link = useOneAtATime(({ id }: BankToAdd) => openByName('link_bank', { bankId: id }))
  return (
    <PageFrame title="Chọn ngân hàng liên kết" isStill={!answer?.ok}>
      {answer?.ok ? (
        <BankSearch
          offer={answer.value}
          onChoose={choose}
          // Banks link people only.
          onChooseDirect={isFirm(account) ? undefined : link}
          linked={linked}
        />
      ) : isLoading ? (
        <div className="grid h-full place-items-center">
          <WaitingDots />
        </div>
      ) : (
        <ErrorLoadingPage onRetry={() => void offer.load()} />
      )}
    </PageFrame>
  )
}
