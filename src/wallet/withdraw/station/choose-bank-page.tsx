/*
 * Offers the station's banks in the shared search page. It passes no handler for direct linking,
 * so only banks that are linked by account number appear. A true from the account form closes this
 * page with true as well.
 */
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { showAlert } from '../../base/kit/show-alert'
import { openPage } from '../../base/wallet-pages'
import { BankSearchPage } from '../link/bank-search-page'
import type { BankToAdd } from '../link/linking-api'
import { fetchStationBanks } from './accounts-api'
import { StationColors } from './station-colors'

/** Chooses the bank of an account that a station's money is to go to. */
export default function StationBankPage() {
  const close = useClose<boolean>()
  const choose = useOneAtATime(async (bank: BankToAdd) => {
    // Stops here because the form would otherwise send 0 as the bank's id.
    if (bank.id === undefined) return showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại (37)' })
    if (await openPage('station_add_account', { bank })) close(true)
  })
  return (
    <StationColors>
      <BankSearchPage fetchOffer={fetchStationBanks} onChoose={choose} />
    </StationColors>
  )
}
