/*
 * Shows one station in a sheet and follows the kind of the bloc's state: a spinner, an error with
 * a retry, or the details. Opening it tracks the view and sends the fetch event, and the retry
 * sends that same event again. The page doubles as a question to its opener: the footer button
 * closes it with true, which the result card awaits, and the close button gives no value. Whether
 * that footer appears depends on the ref alone.
 */
import { type ReactNode, useEffect } from 'react'
import { Badge } from '@/common/ui/kit/badge'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { TitleBar } from '@/common/ui/kit/title-bar'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { SearchStationLabel } from '@/grocery/base/core/grocery-station'
import { launchMap } from '@/grocery/base/station/launch-map'
import type { StationDetail } from '@/grocery/base/station/station-detail'
import { StationDetailBloc } from '@/grocery/base/station/station-detail-bloc'
import { canShowZaloGroup, ZaloInfo } from '@/grocery/base/station/zalo-info'
import {
  trackStationDetailClick,
  trackStationDetailNoMapPopup,
  trackStationDetailView,
} from '@/grocery/base/tracking/station-events'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { StationBadge } from '../cards/station-badge'
import { StationSheet } from '../station-sheet'
import { StationImageSlider } from './station-image-slider'

export interface StationDetailArguments {
  /**
   * When absent, undefined is passed on as it is to the fetch event and to the tracking.
   */
  stationCode?: string
  /** The list that it was opened from; some let the buyer choose the station here. */
  ref?: string
}

/**
 * Must stay equal to the value that the result card accepts as its from, or the page would no
 * longer offer the choice for that list.
 */
const coldStorageList = 'cold_storage_listing_zorvo_station'

/** Tells all about a station. It closes with true when the buyer chooses it. */
export default function StationDetailPage({ stationCode, ref }: StationDetailArguments) {
  const bloc = useOwnBloc(() => new StationDetailBloc())
  const state = useBloc(bloc)
  // The only value it can close with is true; closing without one means that nothing was chosen.
  const close = useClose<true>()
  // Serves both the opening and the retry button of the error view.
  const load = () => void bloc.add({ kind: 'EventFetchStationDetail', stationCode })
  const track = (action: string) => trackStationDetailClick({ action, stationCode })

  // biome-ignore lint/correctness/useExhaustiveDependencies: this is how the page opens
  useEffect(() => {
    // The cold storage list is reported with an empty source; another ref, such as
    // 'address_input', goes out unchanged.
    trackStationDetailView({ source: ref === coldStorageList ? '' : ref, stationCode })
    // Runs once per opening, so a new stationCode on a page that is already open would not be
    // fetched.
    load()
  }, [])

  // Opened from the recommended stations of the search page, the ref is 'address_input', so the
  // footer is left out and the page only informs.
  const canChoose = ref === 'og_station_list' || ref === coldStorageList
  return (
    <StationSheet className="h-[96dvh]">
      <TitleBar
        title="Thông tin điểm nhận hàng"
        leading={
          <CloseButton
            onClose={() => {
              track('close')
              close()
            }}
          />
        }
      />
      {state.kind === 'Loading' && (
        <div role="status" className="flex grow items-center justify-center">
          <BrandSpinner />
        </div>
      )}
      {state.kind === 'Error' && (
        <NothingFound
          image="img_chi_dai_cry"
          title={state.message}
          message="Thử lại sau bạn nhé"
          buttonText="Thử lại"
          onPressed={load}
        />
      )}
      {state.kind === 'StationDetailLoaded' && (
        <>
          <div className="min-h-0 grow overflow-y-auto overscroll-contain">
            <StationImageSlider images={state.station.images} onSwiped={() => track('swipe')} />
            <StationInformation
              station={state.station}
              onTapDirection={async () => {
                // Tracked before the map is launched, so the tap counts even if no map opens.
                track('direction')
                const { lat, lng } = state.station
                // The launch is awaited because only its answer shows whether to record that no
                // map came up.
                if (!(await launchMap(lat, lng))) trackStationDetailNoMapPopup()
              }}
            />
          </div>
          {canChoose && (
            <footer className="shrink-0 border-t border-line px-16 py-12">
              <WideButton
                label="Chọn điểm nhận hàng"
                onTap={() => {
                  // Closing does not end the handler, so the choice is still tracked after the
                  // opener has been given its answer.
                  close(true)
                  track('station_select')
                }}
              />
            </footer>
          )}
        </>
      )}
    </StationSheet>
  )
}

interface StationInformationProps {
  station: StationDetail
  onTapDirection: () => void
}

/**
 * The name and the address are drawn in every case; badge, distance, opening time, labels and Zalo
 * group each drop out when the station has nothing for them.
 */
const StationInformation = ({ station, onTapDirection }: StationInformationProps) => (
  <div className="flex flex-col items-start gap-12 p-16">
    <h3 className="line-clamp-2 text-16 font-bold">{station.name}</h3>
    {station.badge.text && <StationBadge badge={station.badge} type="normal" />}
    <div className="w-full rounded-8 border border-line">
      <Row icon="icon24_store" size={24}>
        <div className="min-w-0 grow">
          <p className="line-clamp-4">{station.fullAddress}</p>
          {station.distanceEst && <p className="mt-4 text-muted">{station.distanceEst}</p>}
        </div>
        <button
          type="button"
          onClick={onTapDirection}
          className="-m-8 flex shrink-0 items-center gap-4 p-8 text-info"
        >
          <ZVResourceImage image="icon16_direction45" width={16} height={16} iconColor="currentColor" />
          Chỉ đường
        </button>
      </Row>
      {station.openTimeLabel && (
        <Row icon="icon16_time_3h" size={16}>
          <p className="min-w-0 grow">{station.openTimeLabel}</p>
        </Row>
      )}
    </div>
    {station.labels.length > 0 && (
      <ul className="flex w-full flex-col gap-12">
        {station.labels.map((label) => (
          <li key={label.text}>
            <StationDetailBadge {...label} />
          </li>
        ))}
      </ul>
    )}
    {canShowZaloGroup(station.zaloGroup) && <ZaloInfo zaloGroup={station.zaloGroup} className="w-full" />}
  </div>
)

/**
 * The icon column has a fixed width, so icons of 16 and 24 are centred on one axis and the texts
 * beside them start at the same edge. The dividing line belongs to the later row, so a lone row
 * has none.
 */
const Row = ({ icon, size, children }: { icon: NameImage; size: number; children: ReactNode }) => (
  <div className="flex items-start gap-12 p-12 not-first:border-t not-first:border-line">
    <span className="flex w-24 shrink-0 justify-center">
      <ZVResourceImage image={icon} width={size} height={size} />
    </span>
    {children}
  </div>
)

/** What a label of the station means. */
const StationDetailBadge = ({ description, ...label }: SearchStationLabel) => (
  <div className="rounded-8 border border-line p-12">
    <Badge {...label} />
    <p className="mt-8 text-body">{description}</p>
  </div>
)
