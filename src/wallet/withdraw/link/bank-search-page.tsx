/*
 * Loads the banks on offer when the page mounts and hands them to BankSearch once they are there.
 * Until then, and after a failure, AwaitedPage stands in, and its retry runs the same load again.
 * The caller decides through fetchOffer where the banks come from.
 */
import { type ComponentProps, useEffect } from 'react'
import type { Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { WalletFailure } from '../../base/client/open-answer'
import { AwaitedPage } from '../../base/kit/awaited-page'
import { PageFrame } from '../../base/kit/page-frame'
import { tellIfSessionOver } from '../../base/kit/tell-failure'
import { BankSearch } from './bank-search'
import type { BankOffer } from './linking-api'

/**
 * The offer is left out because the page supplies it; the other props go to BankSearch unchanged.
 */
interface BankSearchPageProps extends Omit<ComponentProps<typeof BankSearch>, 'offer'> {
  fetchOffer: () => Promise<Result<BankOffer, WalletFailure>>
}

/** The page on which the bank of an account is chosen that money is to be withdrawn to. */
export function BankSearchPage({ fetchOffer, ...search }: BankSearchPageProps) {
  const offer = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchOffer())))
  const { isLoading, answer } = useBloc(offer)
  // The void matters: React would take a returned promise for a cleanup function.
  useEffect(() => void offer.load(), [offer])
  if (!answer?.ok)
    return <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void offer.load()} />
  return (
    <PageFrame title={title}>
      <BankSearch offer={answer.value} {...search} />
    </PageFrame>
  )
}

const title = 'Chọn ngân hàng liên kết'
