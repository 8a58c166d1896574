/*
 * Asks for the stations around the given coordinates and shows a spinner, an error with a retry, a
 * notice that there are none, or the list. It works as a page of its own or within the wallet,
 * which then supplies the title, the header and what going back does. The header stands outside
 * the switch between states, so it stays in place while loading or after a failure.
 */
import { useCallback, useEffect, useState } from 'react'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { genderTitle, groceryShared } from '@/grocery/base/core/grocery-shared'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { FoundStations } from '@/grocery/base/station/found-stations'
import { getStationData } from '@/grocery/base/station/get-station-data'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useBackHandler } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'
import { RechargeLocationList } from './recharge-location-list'

/** The stations near the buyer whose staff put cash into the wallet. */
export default function NearestRechargeLocationPage({
  lat,
  long,
  title = 'Điểm nạp hộ',
  header,
  onBack,
}: ArgumentsOf<'ogNearestRechargeLocation'>) {
  // One value holds the whole state, so an old list can't remain beside a spinner or an error.
  const [answer, setAnswer] = useState<FoundStations | 'loading' | 'failed'>('loading')
  // Also serves as the retry, hence the return to 'loading' first. It is tied to the coordinates,
  // so that new ones give a new function and make the effect below fetch again.
  const load = useCallback(async () => {
    setAnswer('loading')
    groceryShared.searchedPlace.update({ lat, lng: long })
    const found = await getStationData(
      '/qestras/topup-station',
      { latitude: lat, longitude: long },
      FoundStations,
    )
    setAnswer(found.ok ? found.value : 'failed')
  }, [lat, long])
  useEffect(() => void load(), [load])
  // The bar's back button gets onBack directly; this covers the other ways of going back.
  // Returning true claims the event for onBack, while false leaves the usual step back to happen.
  useBackHandler(() => {
    onBack?.()
    return onBack !== undefined
  })

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title={title} showBottomBorder {...(onBack && { onBack })} />
      <Scroller className="flex min-h-0 grow flex-col pb-[env(safe-area-inset-bottom)]">
        {header}
        {answer === 'loading' ? (
          <div className="min-h-200 grow">
            <CentredSpinner />
          </div>
        ) : answer === 'failed' ? (
          <NothingFound
            image="img_connection_error"
            title="Không lấy được thông tin điểm nạp tiền"
            message="Có chút lỗi nhỏ. Thử lại bạn nhé."
            buttonText="Thử lại"
            onPressed={() => void load()}
          />
        ) : answer.stations.length === 0 ? (
          <NothingFound
            image="img_chi_dai_not_found"
            title="Chưa có điểm nạp tiền gần bạn"
            message="Zorvo đang tiến hành mở thêm, bạn đợi Zorvo nha."
            buttonText="Trở về"
            onPressed={() => void pop()}
          />
        ) : (
          <RechargeLocationList
            message={
              answer.messageTopUp || `Liên hệ điểm nhận hàng gần ${genderTitle()} để được hỗ trợ nạp tiền`
            }
            stations={answer.stations}
          />
        )}
      </Scroller>
    </main>
  )
}
