/*
 * Loads the offered banks and then the settings, hands the bank given by id to openDirectLink, and
 * closes itself. If either request fails, nothing opens and the page stays, so that the retry can
 * run both again.
 */
import { useEffect, useEffectEvent } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { AwaitedPage } from '../../base/kit/awaited-page'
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
    // The settings are asked for only once the banks have come.
    const settings = banks?.ok ? await send(fetchBankSettings) : undefined
    if (!banks?.ok || !settings?.ok) return
    // A bank that isn't on offer goes on with its id alone, since the choice of form rests on the
    // id and the settings.
    openDirectLink(banks.value.find(({ id }) => id === bankId) ?? { id: bankId }, settings.value)
    close()
  }
  const begin = useEffectEvent(() => void load())
  useEffect(() => begin(), [])
  return <AwaitedPage title="Liên kết ngân hàng" isLoading={isLoading} onRetry={() => void load()} />
}
