import { useEffect, useEffectEvent } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { backToHomeC2C } from '@/grocery/base/core/grocery-channel'
import { openPage } from '@/grocery/base/grocery-pages'
import { findPlace } from '@/grocery/base/station/find-place'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { useBackHandler, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'
import type { SearchStationArguments } from './search/search-station-page'
import { trackLocationInit } from './station-events'

export interface DetectLocationArguments extends SearchStationArguments {
  sourcePageId?: string
  ref?: string
}

/** Looks for the phone, and then shows the stations near it. It closes with the station that the buyer took. */
export default function DetectLocationPage({ sourcePageId, ref, ...search }: DetectLocationArguments) {
  const { isChangeStationFlow = false, onResult } = search
  const navigator = useNavigator()
  const route = useRoute()

  const start = useEffectEvent(async () => {
    const found = await findPlace({
      onRequest: () => trackLocationInit({ sourcePageId: sourcePageId || ref }),
    })
    // The buyer may have turned back meanwhile.
    if (!navigator.isOpen(route)) return
    const choice = await openPage('searchStation', { ...found, ...search })
    // Where another page has taken the place of the stations, this one goes from beneath it.
    if (navigator.isTop(route)) await pop(choice)
    else navigator.close(route)
  })
  useEffect(() => void start(), [])

  const leave = () => {
    if (!isChangeStationFlow) return void backToHomeC2C()
    onResult?.()
    void pop()
  }
  useBackHandler(() => {
    leave()
    return true
  })

  return (
    <main className="flex size-full flex-col bg-white">
      <header className="shrink-0 pt-[env(safe-area-inset-top)]">
        <PageBackButton onTap={leave} />
      </header>
      <div role="status" className="flex grow flex-col items-center justify-center px-16 pb-90 text-center">
        <ZVResourceImage image="icon_bitmap" width={60} height={60} />
        <h1 className="mt-16 text-16 font-bold">Vị trí của bạn</h1>
        <p className="mt-8 text-muted">Giúp Grelby tìm điểm nhận hàng gần bạn nhất.</p>
      </div>
    </main>
  )
}
