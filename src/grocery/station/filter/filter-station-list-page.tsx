/*
 * Opens with one fetch for the given goods and draws the list, the empty notice or the error, with
 * a spinner laid over them while the bloc is busy. A tap on a station goes to the bloc as an
 * event, and the loaded station comes back through its signal. There the page may ask the buyer to
 * confirm, then saves the station, tells the home page to reload and closes with the result.
 * Declining leaves the list open for another choice.
 */
import { useEffect } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { CloseButton } from '@/common/ui/kit/close-button'
import { TitleBar } from '@/common/ui/kit/title-bar'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { saveStationInfo } from '@/grocery/base/core/save-station-info'
import { isOtherStation } from '@/grocery/base/station/adopt-station'
import { type HomeStation, homeStationToJson } from '@/grocery/base/station/home-station'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { NewStationResultItem } from '../cards/new-station-result-item'
import { StationSheet } from '../station-sheet'
import { ColdStorageStationBloc } from './cold-storage-station-bloc'
import { showStationNotice } from './show-station-notice'

export interface FilterStationListArguments {
  /** The cabinet that the goods need. */
  cabinetType?: number
  deliveryTimestamp?: string
}

/** The buyer took a station that suits the goods. */
export interface FilterStationListResult {
  /**
   * False when the buyer took the station they already had. Closing from the empty notice gives no
   * result at all, so a caller must tell undefined from false.
   */
  isStationChanged: boolean
}

/** Lists the stations that can take certain goods, and closes when the buyer has taken one. */
export default function FilterStationListPage(goods: FilterStationListArguments) {
  const bloc = useOwnBloc(() => new ColdStorageStationBloc())
  const { isLoading, content } = useBloc(bloc)
  const close = useClose<FilterStationListResult>()
  // Serves the first load and the retry button alike, and sends the same goods both times.
  const load = () => void bloc.add({ kind: 'FetchFilterStationEvent', ...goods })
  // biome-ignore lint/correctness/useExhaustiveDependencies: it loads once when it opens
  useEffect(load, [])

  // The steps run in this order: confirm, compare, save, announce, close. Nothing is saved before
  // the buyer has agreed, so a refusal needs no undoing.
  useSignal(bloc.selectedStationLoaded, async (station) => {
    // The notice opens just for stations that ask for it. With isShowPopup false, the right side
    // isn't run and the station is taken at once.
    const isMeant = !station.isShowPopup || (await isStillMeant(station))
    if (!isMeant) return
    // Worked out before the save, so that the answer can't depend on what the save changes.
    const isStationChanged = isOtherStation(station.code)
    saveStationInfo({ station: homeStationToJson(station), ignoreSyncStation: true })
    // Sent after the save has been called, since whoever reloads on it should meet the new station
    // and not the old one.
    pubSub.reloadHome.send({ reloadCart: true, isPreventShowStationPopup: true })
    close({ isStationChanged })
  })

  return (
    <StationSheet className="h-[96dvh]">
      <TitleBar title="Các điểm nhận hàng phù hợp" leading={<CloseButton />} />
      <div className="relative min-h-0 grow bg-surface">
        <div className="size-full overflow-y-auto overscroll-contain">
          {content?.kind === 'ColdStorageStationLoaded' && (
            <ul className="flex flex-col gap-16 p-16">
              {content.stations.map((station, place) => (
                <li key={station.code}>
                  <NewStationResultItem
                    station={station}
                    index={place + 1}
                    from="cold_storage_listing_zorvo_station"
                    isTracking={false}
                    onTapStation={({ code }) =>
                      void bloc.add({ kind: 'SelectStationEvent', stationCode: code })
                    }
                  />
                </li>
              ))}
            </ul>
          )}
          {content?.kind === 'Empty' && (
            <NothingFound
              image="img_mascot_error"
              title="Không có điểm nhận hàng phù hợp gần bạn"
              message="Xin lỗi bạn nhiều, hiện các điểm nhận gần bạn chưa hỗ trợ mua sản phẩm bảo quản mát, đặt trước, và xả hàng. Grelby mời bạn mua các sản phẩm khác trước nhé."
              buttonText="Về giỏ hàng"
              onPressed={() => close()}
            />
          )}
          {content?.kind === 'Error' && (
            <NothingFound
              image="img_chi_dai_cry"
              title={content.message}
              message="Thử lại sau bạn nhé"
              buttonText="Thử lại"
              onPressed={load}
            />
          )}
        </div>
        {isLoading && (
          <div role="status" className="absolute inset-0 flex items-center justify-center">
            <BrandSpinner />
          </div>
        )}
      </div>
    </StationSheet>
  )
}

/**
 * Going on is the one answer that counts as yes. The change button, or a dialog that ends without
 * an answer, gives false and leaves the buyer on the list.
 */
const isStillMeant = async ({ stationPopup }: HomeStation) =>
  (await showStationNotice(stationPopup)) === 'on_tap_still_shopping'
