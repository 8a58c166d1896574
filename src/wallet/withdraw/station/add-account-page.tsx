/*
 * Fills the shared account form for a station: the holder is the partner's full name, or empty
 * text without one, and stationLinking does the linking.
 */
import { useBloc } from '@/platform/state/use-bloc'
import type { Pages } from '../../base/wallet-pages'
import { AccountForm } from '../link/account-form'
import { stationLinking } from './accounts-api'
import { partner } from './partner'
import { StationColors } from './station-colors'

/** Links an account of whoever runs the station, by its number. */
export default function AddStationAccountPage({ bank }: Pages['station_add_account']['arguments']) {
  const { fullName = '' } = useBloc(partner)
  return (
    <StationColors>
      <AccountForm bank={bank} holder={fullName} walletName="Za Dirivar" linking={stationLinking} />
    </StationColors>
  )
}
