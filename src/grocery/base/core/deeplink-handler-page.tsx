/*
 * Holds a waiting page while the server says what a link's station means for the buyer, then
 * replaces itself with the link's page. The station is settled first, including a sheet the buyer
 * may have to answer, so that the next page starts with the right one.
 */
import { useEffect } from 'react'
import { openPage, pageOrHome, pushReplace } from '@/grocery/base/grocery-pages'
import { readText } from '@/platform/json/readers'
import { useRoute } from '@/platform/navigation/use-route'
import { enterDestination } from '../links/enter-destination'
import type { OtherStation } from '../links/link-destination'
import { type ChangedStationBottomSheet, changeStation, hasNotice } from './change-station'
import { type GroceryStation, isValidStation, stationToJson } from './grocery-station'
import { notices } from './notices'
import { saveStationInfo } from './save-station-info'
import { WaitingPage } from './waiting-page'

/** Settles which station the buyer shops from, and then gives way to the page that the link asked for. */
export default function DeeplinkHandlerPage({ station, destination }: OtherStation) {
  const route = useRoute()
  useEffect(() => {
    const goOn = () => {
      // Replaces this page's own route, so that going back skips the waiting page.
      void pushReplace(pageOrHome(enterDestination(destination)), { old: route, transition: 'none' })
    }
    void settleStation(station, readText(destination.parameters.url_params)).then(goOn)
  }, [station, destination, route])
  return <WaitingPage />
}

async function settleStation(code: string, urlParams: string): Promise<void> {
  const answer = await changeStation(code, urlParams)
  // A failed or refused request keeps the present station, and the link's page opens all the same.
  if (!answer.ok) return
  const { station, bottomSheet, snackBar } = answer.value
  // Saved before the sheet opens, so turning back there keeps this station. A notice is sent only
  // when there is no sheet.
  if (isValidStation(station)) save(station)
  if (bottomSheet.stations.length > 0) {
    await chooseStation(bottomSheet)
  } else if (hasNotice(snackBar)) {
    const { type, title, description } = snackBar
    notices.send({ type, title, message: description, duration: 5000 })
  }
}

/** However the sheet closes, the link's page follows: nobody is to stay before an empty one. */
async function chooseStation(bottomSheet: ChangedStationBottomSheet): Promise<void> {
  const choice = await openPage('ChangeStationBottomSheet', { bottomSheet })
  // The sheet answers with a station, with this word when the buyer wants to give a location
  // instead, or with nothing, which saves nothing.
  if (choice === 'changeStation') await openPage('detectLocation', { isChangeStationFlow: true })
  else if (choice) save(choice)
}

const save = (station: GroceryStation) =>
  saveStationInfo({ station: stationToJson(station), ignoreSyncStation: true })
