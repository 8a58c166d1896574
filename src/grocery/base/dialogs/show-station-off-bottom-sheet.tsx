/*
 * Tells the buyer why their station can't serve and carries out the button they tap. The buttons
 * come from the server, and `act` maps their action names to changing the station, taking the
 * suggested one or just closing. Both the "change_station" action and the link below the
 * suggestion run `changeStation`. Closing goes through `dismiss`, which also remembers the wish
 * not to be told again today.
 */
import { useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { BigButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useClose } from '@/platform/navigation/use-route'
import { stationCode } from '../core/chosen-station'
import { hideStationOffToday } from '../core/grocery-shared'
import { type GroceryStation, stationToJson } from '../core/grocery-station'
import { saveStationInfo } from '../core/save-station-info'
import { GroceryPicture } from '../ui/grocery-picture'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import { goToStationsPage } from './go-to-stations-page'
import { isTemporary, type ValidationStation } from './station-verdict'

/** Says that the buyer's station can't serve. The sheet only closes by what the buyer decides. */
export const showStationOffBottomSheet = (
  validation: ValidationStation,
  onChangeStationSuccess?: () => void,
) =>
  showOGBottomSheet(
    <StationOffBottomSheet validation={validation} onChangeStationSuccess={onChangeStationSuccess} />,
    { label: validation.title, radius: 4, isDismissible: false, enableDrag: false, closesOnBack: false },
  )

interface StationOffBottomSheetProps {
  validation: ValidationStation
  onChangeStationSuccess: (() => void) | undefined
}

function StationOffBottomSheet({ validation, onChangeStationSuccess }: StationOffBottomSheetProps) {
  const { title, description, buttons, recommendedStations } = validation
  // Only the first recommended station is offered; when the list is empty this is undefined, and
  // the suggestion isn't drawn.
  const [suggested] = recommendedStations
  const canStay = isTemporary(validation)
  // Starts ticked when the buyer may stay. Otherwise it starts false and no checkbox is drawn to
  // change it, so a lasting closure is never silenced for the day.
  const [isHiddenToday, setIsHiddenToday] = useState(canStay)
  const close = useClose()

  const dismiss = () => {
    if (isHiddenToday) hideStationOffToday()
    close()
  }

  // Waits for the stations page, then decides whether the sheet still has a reason to stay. A
  // buyer who may stay is let go whatever they did there. One who may not is let go only if the
  // code differs: from HN42 to HN7 closes the sheet, coming back with HN42 leaves it open.
  const changeStation = async () => {
    // Read before the page opens, because the choice made there changes what `stationCode()`
    // returns.
    const before = stationCode()
    if (await goToStationsPage()) onChangeStationSuccess?.()
    if (canStay || stationCode() !== before) dismiss()
  }

  const act = (action: string) => {
    // Returns early, since `changeStation` decides itself whether to dismiss; falling through
    // would close the sheet before the buyer has picked anything.
    if (action === 'change_station') return void changeStation()
    if (action === 'select_station' && suggested) {
      // The station is saved before the callback runs, so the callback already finds the new one.
      saveStationInfo({ station: stationToJson(suggested), ignoreSyncStation: true })
      onChangeStationSuccess?.()
    }
    // Reached after a station was taken, and by every other action, such as "continue_shopping",
    // which needs nothing but the closing.
    dismiss()
  }

  return (
    <section className="flex min-h-0 flex-col">
      <div className="min-h-0 overflow-y-auto overscroll-contain p-16">
        <h2 className="mb-8 text-16 font-bold">{title}</h2>
        <HtmlView html={description} className="text-body" />
        {suggested && <SuggestedStation station={suggested} onFindAnother={changeStation} />}
      </div>
      <div className="shrink-0 border-t border-line px-16 py-12">
        {canStay && <DoNotShowStationOffCheckTile isTicked={isHiddenToday} onChanged={setIsHiddenToday} />}
        <div className="flex gap-8">
          {buttons.map(({ text, action, type }) => (
            <BigButton
              key={`${action} ${text}`}
              style={type === 'primary' ? 'Primary' : 'Secondary'}
              label={text}
              onTap={() => act(action)}
              className="min-w-0 flex-1"
            />
          ))}
        </div>
      </div>
    </section>
  )
}

interface SuggestedStationProps {
  station: GroceryStation
  onFindAnother: () => void
}

const SuggestedStation = ({ station, onFindAnother }: SuggestedStationProps) => (
  <>
    <div className="mt-16 flex items-center gap-12 rounded-8 border border-line p-12">
      <GroceryPicture url={station.imageUrl} width={40} height={40} fit="cover" className="rounded-4" />
      <p className="line-clamp-2 min-w-0 grow font-bold">{station.name}</p>
    </div>
    <button
      type="button"
      onClick={onFindAnother}
      className="mx-auto mt-4 flex items-center gap-8 p-12 text-14 text-info"
    >
      <ZVResourceImage image="icon24_search" width={16} height={16} iconColor="currentColor" />
      Tìm điểm nhận hàng khác
    </button>
  </>
)

interface CheckTileProps {
  isTicked: boolean
  onChanged: (isTicked: boolean) => void
}

const DoNotShowStationOffCheckTile = ({ isTicked, onChanged }: CheckTileProps) => (
  <CheckBox isChecked={isTicked} onChange={onChanged} className="mb-12 items-center gap-8 py-4 text-body">
    Tắt thông báo này đến hết hôm nay.
  </CheckBox>
)
