/*
 * Lets the buyer pick a station and hands the choice on twice: to the app through the main
 * channel, and to whoever opened this page as its result. What is shown follows the status of a
 * StationSearchBloc; the effect and the taps merely start searches on it, and its updates redraw
 * the page. The address field stays in place throughout, so another address can be given while a
 * search runs or after it has failed.
 */
import { useEffect } from 'react'
import { openAddressPage } from '@/address/base/address-pages'
import { StationInfo } from '@/common/session/host-records'
import { didChooseQestra } from '@/common/session/main-channel'
import { AppBar } from '@/common/ui/frame/app-bar'
import { SearchFieldButton } from '@/common/ui/input/search-field'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { Station } from './station-search'
import { StationSearchBloc } from './station-search-bloc'

/** Lists the pickup stations near the phone, or near an address that the buyer gives. */
export default function ChooseStationPage() {
  const search = useOwnBloc(() => new StationSearchBloc())
  const { status, address, stations } = useBloc(search)
  const close = useClose<StationInfo>()
  // `void` keeps the promise from being returned, since an effect may return nothing but a
  // clean-up function.
  useEffect(() => void search.searchNearPhone(), [search])

  const giveAddress = async () => {
    // Without a place the list stays as it is.
    const place = await openAddressPage('SearchAddressPage', {})
    // An empty address falls back to the name, as `||` passes over empty text too. If the phone is
    // still being located, the bloc drops that older search when its position comes.
    if (place) await search.searchNearAddress(place.address || place.name)
  }
  const choose = ({ code, name, address }: Station) => {
    const station = StationInfo.make({ stationCode: code, name, address })
    // Not awaited, so the page closes without waiting for the app. The app gets the written form,
    // the opener the record itself.
    void didChooseQestra(StationInfo.write(station))
    close(station)
  }

  return (
    <main className="flex size-full flex-col bg-surface">
      <AppBar title="Chọn quầy nhận hàng" />
      <div className="shrink-0 bg-white p-16">
        <SearchFieldButton text={address} hint="Nhập địa chỉ của bạn" onTap={() => void giveAddress()} />
      </div>
      {status === 'loading' && <CentredSpinner />}
      {status === 'failed' && <ErrorLoadingPage onRetry={() => void search.retry()} />}
      {status === 'unplaced' && (
        <Notice
          title="Chia sẻ vị trí hoặc nhập địa chỉ để tìm quầy gần bạn."
          onRetry={() => void search.searchNearPhone()}
        />
      )}
      {status === 'loaded' && stations.length === 0 && <Notice title="Chưa có quầy nhận hàng gần nơi này." />}
      {status === 'loaded' && stations.length > 0 && (
        <Scroller>
          <ul className="flex flex-col gap-8 p-16">
            {stations.map((station) => (
              <li key={station.code}>
                <StationButton station={station} onTap={() => choose(station)} />
              </li>
            ))}
          </ul>
        </Scroller>
      )}
    </main>
  )
}

const StationButton = ({ station, onTap }: { station: Station; onTap: () => void }) => (
  <button
    type="button"
    onClick={onTap}
    className="flex w-full gap-8 rounded-8 bg-white p-12 text-left active:bg-line"
  >
    <span className="min-w-0 grow">
      <span className="block truncate font-bold text-14 text-ink">{station.name}</span>
      <span className="mt-4 line-clamp-2 text-12 text-muted">{station.address}</span>
    </span>
    <span className="shrink-0 text-12 text-body">{station.distance}</span>
  </button>
)

/**
 * The button appears just with `onRetry`. An unplaced search passes it, as asking the phone again
 * may help; an empty result doesn't, because the search itself went well.
 */
const Notice = ({ title, onRetry }: { title: string; onRetry?: () => void }) => (
  <div className="flex grow flex-col items-center gap-8 p-24 text-center text-14 text-body">
    <p>{title}</p>
    {onRetry && (
      <button type="button" className="p-8 text-info" onClick={onRetry}>
        Dùng vị trí của tôi
      </button>
    )}
  </div>
)
