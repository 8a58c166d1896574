import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { preferences } from '@/platform/storage/preferences'
import { hasNotice } from '../core/change-station'
import { getBaseUrlParams, hasStationCodeOrRegionId } from '../core/chosen-station'
import { freshPosition } from '../core/fresh-position'
import { groceryClient } from '../core/grocery-client'
import { checkIsShowStationOffToday } from '../core/grocery-shared'
import { isValidStation, stationToJson } from '../core/grocery-station'
import { forgetIgnoreSyncStation, isIgnoreSyncStation } from '../core/ignore-sync-station'
import { saveStationInfo } from '../core/save-station-info'
import { showSnackBar } from '../ui/show-snack-bar'
import { toNotice } from '../ui/to-notice'
import { isTemporary, StationVerdict } from './station-verdict'

interface StationCheck {
  /** The page that asks: it hears nothing of a closed station once it is covered. */
  route?: Route
  /** The buyer now shops from another station: the page loads anew. */
  onChangeStationSuccess?: () => void
}

/** Lets the server check the buyer's station, and tells the buyer what came out. */
export async function verifyStation(check: StationCheck = {}): Promise<void> {
  const answer = await fetchVerifyStation()
  if (answer) await showVerifyStationPopup(answer, check)
}

/** What the server thinks of the buyer's station; nothing when there is none yet or the server can't be asked. */
export async function fetchVerifyStation(): Promise<StationVerdict | undefined> {
  if (!hasStationCodeOrRegionId()) return undefined
  const query = { ...getBaseUrlParams(), ignore_sync: String(isIgnoreSyncStation()) }
  forgetIgnoreSyncStation()
  const answer = await groceryClient.get('/qestras/validation', {
    query: { ...query, ...(await freshPosition()) },
    as: StationVerdict,
  })
  if (!answer.ok) return undefined
  const { validationStation } = answer.value
  const isShow = validationStation.isShow && (!isTemporary(validationStation) || checkIsShowStationOffToday())
  return { ...answer.value, validationStation: { ...validationStation, isShow } }
}

/** Follows the server's check: to another station, and with a sheet or a message for the buyer. */
export async function showVerifyStationPopup(
  { station, validationStation, snackBar }: StationVerdict,
  { route, onChangeStationSuccess }: StationCheck = {},
): Promise<void> {
  if (isValidStation(station)) {
    saveStationInfo({ station: stationToJson(station), ignoreSyncStation: true })
    onChangeStationSuccess?.()
  }
  if (route && !rootNavigator.isTop(route)) return
  if (validationStation.isShow) {
    keepOtherPopupsAway()
    const { showStationOffBottomSheet } = await import('./show-station-off-bottom-sheet')
    await showStationOffBottomSheet(validationStation, onChangeStationSuccess)
  } else if (hasNotice(snackBar)) {
    keepOtherPopupsAway()
    showSnackBar({ ...toNotice(snackBar), duration: 5000, bottomPadding: 64 })
  }
}

/** The home's popups come with a pause after the last one. */
const keepOtherPopupsAway = () => preferences.set('latest_time_show_popup', Math.floor(Date.now() / 1000))
