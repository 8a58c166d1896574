/*
 * Shows the accounts and closes with the one that is tapped. The list and the choice start from
 * the page's arguments and then live in state, so a newly added account can appear without opening
 * the page again. It is only marked as chosen; a tap is still needed to close with it.
 */
import { useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { useRequest } from '../../base/kit/use-request'
import { openPage, type Pages } from '../../base/wallet-pages'
import type { Account } from '../withdrawal'
import { AccountRow } from './account-row'
import { fetchStationAccounts } from './accounts-api'
import { StationColors } from './station-colors'

/** Chooses the account that a station's money is to go to. */
export default function StationAccountsPage(before: Pages['station_accounts']['arguments']) {
  const close = useClose<Account>()
  const { isLoading, send } = useRequest()
  // The arguments count only for the first render. Both values sit in one state, so a new list and
  // its choice are set together.
  const [{ accounts, chosen }, setOffer] = useState(before)
  const addAccount = useOneAtATime(async () => {
    // Anything but true means that no account was added, so there is nothing to fetch.
    if (!(await openPage('station_choose_bank'))) return
    // If this fails or brings an empty list, the accounts and the choice shown before stay.
    const answer = await send(fetchStationAccounts)
    // The newest is the one that has just been added.
    if (answer?.ok && answer.value[0]) setOffer({ accounts: answer.value, chosen: answer.value[0] })
  })
  return (
    <StationColors>
      <PageFrame title="Chọn tài khoản rút tiền" isLoading={isLoading} className="bg-surface">
        <div className="flex flex-col gap-12 p-16">
          {accounts.map((account) => (
            <AccountRow
              key={account.bankListID}
              account={account}
              isChosen={account.bankListID === chosen?.bankListID}
              onTap={() => close(account)}
            />
          ))}
          <MainButton
            label="+ Thêm tài khoản"
            look="plain"
            className="w-full border border-wallet bg-wallet-tint! font-bold"
            onTap={addAccount}
          />
        </div>
      </PageFrame>
    </StationColors>
  )
}
