/*
 * Shows who picks the order up and at which station, and lets the buyer change either. The
 * station's details come from a bloc that is asked on mounting, and its state picks the spinner,
 * the error or the station row. The person is kept in local state, since a name written by hand
 * must show while the page stays open. Changes leave through the callbacks: a receiver from the
 * list or another station also ends the choice, a handwritten receiver doesn't.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { Divider } from '@/common/ui/kit/divider'
import { Scroller } from '@/common/ui/scroll/scroller'
import { openPage } from '@/grocery/base/grocery-pages'
import { checkoutCache } from '@/grocery/base/orders/checkout-cache'
import { showEditRecipient } from '@/grocery/base/receiver/show-edit-recipient'
import { StationDetailBloc } from '@/grocery/base/station/station-detail-bloc'
import {
  trackShippingInfoStationAction,
  trackShippingInfoStationView,
} from '@/grocery/base/tracking/shipping-events'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import type { JsonObject } from '@/platform/json/json-object'
import { parseWhole } from '@/platform/json/readers'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { StationRow } from './station-row'

export interface ReceiverInfo {
  /** Empty for somebody who isn't in the buyer's list. */
  receiverId: string
  fullName: string
  phone: string
}

interface SelfPickUpTabProps {
  name: string
  phoneNumber: string
  receiverId: string
  stationCode: string
  cabinetType: number
  deliveryTimestamp: string
  extraParams?: JsonObject
  onUserInfoUpdated: (receiver: ReceiverInfo) => void
  onStationSelected: (stationCode: string) => void
  /** The buyer has chosen somebody from their list. */
  onReceiverSelected: () => void
}

/** Who picks the order up, and where. */
export function SelfPickUpTab({
  receiverId,
  stationCode,
  cabinetType,
  deliveryTimestamp,
  extraParams = {},
  onUserInfoUpdated,
  onStationSelected,
  onReceiverSelected,
  ...receiver
}: SelfPickUpTabProps) {
  const bloc = useOwnBloc(() => new StationDetailBloc())
  // Returns nothing: the outcome arrives as a new state of the bloc, read below with `useBloc`.
  // The retry button uses it too.
  const load = () => void bloc.add({ kind: 'EventFetchStationDetail', stationCode })
  // The view is tracked here and not in `load`, so that a retry isn't counted as another view.
  const start = useEffectEvent(() => {
    trackShippingInfoStationView({})
    load()
  })
  useEffect(() => start(), [])
  const state = useBloc(bloc)
  // The props only give the starting values; from then on `write` is what changes the text on
  // display.
  const [shown, setShown] = useState({ name: receiver.name, phone: receiver.phoneNumber })

  // The cache is read at each call, so the event carries whether the station has been changed by
  // then.
  const track = (changeInfo: string) =>
    trackShippingInfoStationAction({ changeInfo, changeStation: checkoutCache.state.isStationChanged })

  const chooseReceiver = async () => {
    track('view')
    const chosen = await openPage('SelectReceiverPage', { receiverId, ...shown })
    if (!chosen) return
    // The receiver has to be told before `onReceiverSelected`, which closes the page. For the same
    // reason `shown` needs no update here.
    onUserInfoUpdated({ receiverId: chosen.hash, fullName: chosen.name, phone: chosen.phone })
    onReceiverSelected()
  }
  const write = async () => {
    const written = await showEditRecipient(shown)
    // The form was left without confirming, so the text, the tracking and the checkout all stay as
    // they are.
    if (!written) return
    setShown(written)
    track('confirm')
    // Somebody written by hand gets an empty id even if the buyer started from a receiver in their
    // list, because the new details need no longer be that person's.
    onUserInfoUpdated({ receiverId: '', fullName: written.name, phone: written.phone })
  }
  const changeStation = async () => {
    // The region comes as part of the loaded station and is read as a whole number. In the other
    // states there is no station to read it from.
    const cityId = state.kind === 'StationDetailLoaded' ? parseWhole(state.station.regionId) : undefined
    // Spreading `false` adds no key, so `extraParams` is left out altogether when it has no
    // entries.
    const choice = await openPage('detectLocation', {
      isChangeStationFlow: true,
      cabinetType,
      deliveryTimestamp,
      cityId,
      ...(Object.keys(extraParams).length > 0 && { extraParams }),
    })
    // Leaving the search, or a station without a code, keeps the present station.
    if (choice?.station.code) onStationSelected(choice.station.code)
  }

  // Empty parts are dropped before joining: 'Mai' without a phone gives 'Mai' and no loose dash.
  // With both empty the text is empty too, and the button invites the buyer to add a receiver.
  const text = [shown.name, shown.phone].filter((part) => part !== '').join(' - ')
  // The station's header gets its link only once the details are loaded, as the search takes the
  // city from them. The row then leads to the same search.
  return (
    <Scroller className="bg-white">
      <section className="p-16">
        <Header
          title="Thông tin người nhận"
          testId="change_receive_user_info_label"
          onTap={() => void chooseReceiver()}
        />
        <button type="button" onClick={() => void write()} className="-my-8 mt-8 w-full py-8 text-left">
          {text ? (
            <span className="font-bold wrap-anywhere">{text}</span>
          ) : (
            <span className="text-info">Thêm thông tin người nhận</span>
          )}
        </button>
      </section>
      <Divider size="HorizontalFilled" />
      <section className="p-16">
        <Header
          title="Điểm nhận hàng đang chọn"
          onTap={state.kind === 'StationDetailLoaded' ? () => void changeStation() : undefined}
        />
        <div className="mt-16">
          {state.kind === 'Loading' && (
            <div role="status" className="flex h-100 items-center justify-center">
              <BrandSpinner />
            </div>
          )}
          {state.kind === 'Error' && (
            <NothingFound
              image="img_chi1"
              title="Không tải được thông tin điểm đặt hàng"
              message="Thử lại bạn nhé."
              buttonText="Thử lại"
              onPressed={load}
            />
          )}
          {state.kind === 'StationDetailLoaded' && (
            <StationRow station={state.station} onTap={() => void changeStation()} />
          )}
        </div>
      </section>
    </Scroller>
  )
}

interface HeaderProps {
  title: string
  /** Without it there is no link. */
  onTap: (() => void) | undefined
  testId?: string
}

/**
 * Both links read the same on screen, so the label for screen readers adds the title to tell them
 * apart. The negative margin offsets the padding, which widens the area for taps without moving
 * the text.
 */
const Header = ({ title, onTap, testId }: HeaderProps) => (
  <div className="flex items-center justify-between">
    <h2 className="font-bold">{title}</h2>
    {onTap && (
      <button
        type="button"
        aria-label={`Thay đổi ${title}`}
        data-testid={testId}
        onClick={onTap}
        className="-m-8 p-8 text-info"
      >
        Thay đổi
      </button>
    )}
  </div>
)
