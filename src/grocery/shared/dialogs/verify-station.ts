import { hasNotice } from '@/grocery/core/change-station'
import { freshPosition } from '@/grocery/core/fresh-position'
import { forgetIgnoreSyncStation, isIgnoreSyncStation } from '@/grocery/core/ignore-sync-station'
import { ogClient } from '@/grocery/core/og-client'
import { getBaseUrlParams, hasStationCodeOrRegionId } from '@/grocery/core/og-manager'
import { checkIsShowStationOffToday } from '@/grocery/core/og-shared'
import { isValidStation, stationToJson } from '@/grocery/core/og-station-entity'
import { saveStationInfo } from '@/grocery/core/save-station-info'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { preferences } from '@/platform/storage/preferences'
import { showSnackBar } from '../kit/show-snack-bar'
import { toNotice } from '../kit/to-notice'
import { isTemporary, VerifyStationEntity } from './verify-station-entity'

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
export async function fetchVerifyStation(): Promise<VerifyStationEntity | undefined> {
  if (!hasStationCodeOrRegionId()) return undefined
  const query = { ...getBaseUrlParams(), ignore_sync: String(isIgnoreSyncStation()) }
  forgetIgnoreSyncStation()
  const answer = await ogClient.get('/qestras/validation', {
    query: { ...query, ...(await freshPosition()) },
    as: VerifyStationEntity,
  })
  if (!answer.ok) return undefined
  const { validationStation } = answer.value
  const isShow = validationStation.isShow && (!isTemporary(validationStation) || checkIsShowStationOffToday())
  return { ...answer.value, validationStation: { ...validationStation, isShow } }
}

/** Follows the server's check: to another station, and with a sheet or a message for the buyer. */
export async function showVerifyStationPopup(
  { station, validationStation, snackBar }: VerifyStationEntity,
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
