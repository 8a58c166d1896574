/*
 * Loads the offered banks, the bank settings and the directly linkable banks together, then lets
 * the user pick one from tiles or from a searched list. Until fetchOffer has succeeded, only the
 * waiting page shows, and its retry runs the same load. A pick from the popular tiles or the list
 * goes to openLinkForm, one from the direct tiles to openDirectLink, both with the settings loaded
 * here. The tiles give way to the list as soon as the search text is more than blanks.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../../base/client/open-answer'
import { AwaitedPage } from '../../base/kit/awaited-page'
import { PageFrame } from '../../base/kit/page-frame'
import { useRequest } from '../../base/kit/use-request'
import { BankLogo } from '../../base/linked-banks/bank-logo'
import { openPage } from '../../base/wallet-pages'
import {
  fetchDirectBanks,
  fetchOfferedBanks,
  type OfferedBank,
  popularBanks,
  searchBanks,
} from './bank-catalogue'
import { type BankSettings, fetchBankSettings } from './bank-settings'
import { BankTiles } from './bank-tiles'
import { openDirectLink, openLinkForm } from './open-link-form'

interface Offer {
  all: readonly OfferedBank[]
  direct: readonly OfferedBank[]
  settings: BankSettings
}

/** Chooses the bank or the kind of card that is to be linked. */
export default function ChooseBankPage() {
  const { isLoading, send } = useRequest()
  const [offer, setOffer] = useState<Offer>()
  const [text, setText] = useState('')

  const load = async () => {
    // A failed or missing answer leaves the offer unset, so the waiting page stays and can be
    // retried.
    const answer = await send(fetchOffer)
    if (answer?.ok) setOffer(answer.value)
  }
  const begin = useEffectEvent(() => void load())
  // Runs once on mounting. The effect event sees the current load without becoming a dependency
  // that would start it again.
  useEffect(() => begin(), [])

  // Must stay below the hooks, which have to run in the same order on every render.
  if (!offer) return <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void load()} />

  const { all, direct, settings } = offer
  const popular = popularBanks(all)
  const found = searchBanks(all, text)
  // Taps arrive as a place in the list, and reading a list by place may give undefined, which is
  // ignored.
  const choose = (bank: OfferedBank | undefined) => bank && openLinkForm(bank, settings)
  return (
    <PageFrame title={title}>
      <div className="px-16 py-8">
        <SearchField value={text} onChange={setText} hint="Tìm ngân hàng" />
      </div>
      {text.trim() === '' && (
        <>
          <BankTiles
            title="Ngân hàng phổ biến"
            banks={popular}
            count={popular.length}
            onTap={(place) => choose(popular[place])}
          />
          <BankTiles
            title="Liên kết trực tiếp"
            banks={direct}
            onTap={(place) => {
              // BankTiles cuts its list only at the end, so a tile's place is also the place in
              // the uncut list.
              const bank = direct[place]
              if (bank) openDirectLink(bank, settings)
            }}
          />
        </>
      )}
      <h2 className="px-16 pt-12 text-14 font-bold">Tất cả ngân hàng</h2>
      {found.length === 0 && <p className="p-16 text-14 text-muted">Không tìm thấy ngân hàng phù hợp</p>}
      <ul className="px-16">
        {found.map((bank) => (
          <li key={bank.id}>
            <button
              type="button"
              onClick={() => choose(bank)}
              className="flex min-h-64 w-full items-center gap-12 border-line border-b py-8 text-left"
            >
              <BankLogo url={bank.imageUrl} />
              <span className="min-w-0">
                <b className="block text-14 font-medium">{bank.name}</b>
                {bank.fullName !== bank.name && (
                  <span className="mt-2 block text-12 text-muted">{bank.fullName}</span>
                )}
              </span>
            </button>
          </li>
        ))}
      </ul>
      <button
        type="button"
        onClick={() => void openPage('link_by_number')}
        className="h-56 w-full text-14 font-medium text-wallet"
      >
        Liên kết bằng số tài khoản
      </button>
    </PageFrame>
  )
}

const title = 'Chọn ngân hàng'

async function fetchOffer(): Promise<Result<Offer, WalletFailure>> {
  // All three requests start at once. The first two are required, and if both fail, the failure of
  // the banks is the one returned.
  const [banks, settings, direct] = await Promise.all([
    fetchOfferedBanks(),
    fetchBankSettings(),
    fetchDirectBanks(),
  ])
  if (!banks.ok) return banks
  if (!settings.ok) return settings
  // The other ways are there without these, too.
  const ids = direct.ok ? direct.value : []
  // Keeps the order of the direct ids and drops those not on offer: ids 7 and 9 with only 9
  // offered give just bank 9.
  return ok({
    all: banks.value,
    direct: ids.flatMap((id) => banks.value.find((bank) => bank.id === id) ?? []),
    settings: settings.value,
  })
}
