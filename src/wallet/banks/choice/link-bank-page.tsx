import { useEffect, useEffectEvent } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useClose } from '@/platform/navigation/use-route'
import { WaitingDots } from '../../base/kit/loading-marks'
import { PageFrame } from '../../base/kit/page-frame'
import { useRequest } from '../../base/kit/use-request'
import type { Pages } from '../../base/wallet-pages'
import { fetchOfferedBanks } from './bank-catalogue'
import { fetchBankSettings } from './bank-settings'
import { openDirectLink } from './open-link-form'

/** Gives way to the page on which a bank is linked: for who has chosen it elsewhere. */
export default function LinkBankPage({ bankId }: Pages['link_bank']['arguments']) {
  const close = useClose()
  const { isLoading, send } = useRequest()
  const load = async () => {
    const banks = await send(fetchOfferedBanks)
    const settings = banks?.ok ? await send(fetchBankSettings) : undefined
    if (!banks?.ok || !settings?.ok) return
    openDirectLink(banks.value.find(({ id }) => id === bankId) ?? { id: bankId }, settings.value)
    close()
  }
  const begin = useEffectEvent(() => void load())
  useEffect(() => begin(), [])
  return (
    <PageFrame title="Liên kết ngân hàng" isStill>
      {isLoading ? (
        <div className="grid h-full place-items-center">
          <WaitingDots />
        </div>
      ) : (
        <ErrorLoadingPage onRetry={() => void load()} />
      )}
    </PageFrame>
  )
}
