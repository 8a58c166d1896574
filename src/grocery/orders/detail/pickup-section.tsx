/*
 * Shows the receiver, the place of delivery and the note, and sends the buyer's changes to
 * OrderDetailBloc. Changing the receiver or the station first waits for a dialog's answer and then
 * adds an event; the note's row reports its change directly. Nothing is written into the order
 * here, so new values appear only when a new order comes in as a prop. Station draws the pickup
 * point for orders that aren't in the d2d stage, with IconRow and Link as its building blocks.
 */
import type { ReactNode } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import type { OrderStation } from '@/grocery/base/orders/order-station'
import { CustomerNoteRow } from '@/grocery/base/receiver/customer-note-row'
import { launchMap } from '@/grocery/base/station/launch-map'
import { canShowZaloGroup, ZaloInfo } from '@/grocery/base/station/zalo-info'
import { trackReceiverStationChange } from '@/grocery/base/tracking/profile-events'
import { launchUrl } from '@/platform/device/launch-url'
import { useProvided } from '@/platform/state/provide'
import { ChangeControl } from './change-control'
import { chooseStation } from './choose-station'
import type { OrderDetail } from './order-detail'
import { OrderDetailBloc } from './order-detail-bloc'
import { showEditCustomerInfo } from './show-edit-customer-info'

/** Who gets the order and where, as far as it can still be changed. */
export function PickupSection({ order }: { order: OrderDetail }) {
  // The note's row shows when there is a note or when one may be written, so an empty note that
  // can't be changed takes no room. Its hint falls back with ||, which replaces an empty hint as
  // well as an absent one.
  const { customerInfo: receiver, stationInfo: station, customerNote, riderInfo } = order
  const bloc = useProvided(OrderDetailBloc)
  // The stage and the type of the order are asked separately. The stage chooses the heading, the
  // address or station, and the rider's phone; order.type decides below whether the station can be
  // changed. An order of another type whose stage is 'd2d' therefore shows the home address and
  // can still offer the change.
  const isD2d = order.orderProgress.currentStage === 'd2d'

  const changeReceiver = async () => {
    // The receiver's fullName goes in as name, and the answer comes back as name and phone, which
    // are spread into the event as they are.
    const written = await showEditCustomerInfo({ name: receiver.fullName, phone: receiver.phone })
    // Undefined means that there is nothing to save, so no event is sent and the order stays as it
    // was.
    if (written) void bloc.add({ kind: 'EventUpdateCustomer', ...written })
  }
  const changeStation = async () => {
    // Tracked before the choice is made, so it also counts a buyer who then leaves without
    // choosing.
    trackReceiverStationChange({})
    const choice = await chooseStation(station)
    if (choice) void bloc.add({ kind: 'EventUpdateStation', choice })
  }
  return (
    <section aria-label="Thông tin nhận hàng" className="bg-white px-16 pb-16">
      <div className="flex min-h-48 items-center justify-between gap-8 border-b border-line">
        <p className="min-w-0 font-bold wrap-anywhere">
          {receiver.fullName} - {receiver.phone}
        </p>
        {!receiver.isHideTooltip && (
          <ChangeControl subject="người nhận" {...receiver} onChange={() => void changeReceiver()} />
        )}
      </div>
      <div className="flex min-h-48 items-center justify-between gap-8">
        <h2>{isD2d ? 'Giao hàng tận nơi' : 'Nhận hàng tại'}</h2>
        {order.type !== 'd2d' && !station.isHideTooltip && (
          <ChangeControl subject="điểm nhận hàng" {...station} onChange={() => void changeStation()} />
        )}
      </div>
      <div className="flex flex-col gap-12 rounded-4 bg-surface p-12">
        {isD2d ? (
          <IconRow icon="icon16_home">
            <HtmlView html={receiver.fullAddress} className="min-w-0 grow text-body" />
          </IconRow>
        ) : (
          <Station station={station} />
        )}
        {(customerNote.note || customerNote.updatable) && (
          <CustomerNoteRow
            customerNote={{
              ...customerNote,
              noteHint: customerNote.noteHint || 'Ghi chú cho điểm nhận hàng',
            }}
            onChanged={(note) => void bloc.add({ kind: 'EventUpdateCustomerNote', customerNote: note })}
            className=""
          />
        )}
      </div>
      {canShowZaloGroup(station.zaloGroup) && (
        <ZaloInfo zaloGroup={station.zaloGroup} className="mt-12 w-full" />
      )}
      {isD2d && riderInfo.phoneNumber && (
        <button
          type="button"
          onClick={() => void launchUrl(`tel:${riderInfo.phoneNumber}`)}
          className="-mb-8 flex h-48 w-full items-center gap-8 text-left"
        >
          <ZVResourceImage image="icon16_call" width={16} height={16} />
          {riderInfo.phoneNumber}
          <span className="text-info">Gọi cho người giao hàng</span>
        </button>
      )}
    </section>
  )
}

function Station({ station }: { station: OrderStation }) {
  const { stationCode, stationName, stationPhone, fullAddress, zaloContact, lat, lng } = station
  const showWay = () => {
    // A zero in either coordinate counts as no position. With 10.8 and 106.7 the map opens; with 0
    // and 106.7 the station's own page opens instead. That page needs stationCode, and the link
    // that calls this is drawn only when the code isn't empty.
    if (lat !== 0 && lng !== 0) void launchMap(lat, lng)
    else void openPage('StationDetailPage', { stationCode, ref: 'order_detail' })
  }
  // The contact row appears when there is a phone number or a zaloContact, and each half is left
  // out by itself. zaloContact is HTML whose links are passed to launchUrl.
  return (
    <>
      <div>
        <IconRow icon="icon16_store">
          <strong className="min-w-0 grow truncate">{stationName}</strong>
          {stationCode && <Link label="Chỉ đường" onTap={showWay} />}
        </IconRow>
        <p className="mt-4 line-clamp-2 pl-24 text-body">{fullAddress}</p>
      </div>
      {(stationPhone || zaloContact) && (
        <IconRow icon="icon16_call">
          {stationPhone && (
            <>
              <span className="text-body">{stationPhone}</span>
              <Link label="Gọi điện" onTap={() => void launchUrl(`tel:${stationPhone}`)} />
            </>
          )}
          {zaloContact && (
            <HtmlView
              html={zaloContact}
              onLinkTap={(link) => void launchUrl(link)}
              className="min-w-0 grow text-right [&_img]:inline [&_img]:h-16"
            />
          )}
        </IconRow>
      )}
    </>
  )
}

/**
 * The icon keeps its 16 pixels through shrink-0, so long children have to give way, which is why
 * callers put min-w-0 on the ones that may be cut or wrapped.
 */
const IconRow = ({ icon, children }: { icon: NameImage; children: ReactNode }) => (
  <div className="flex items-center gap-8">
    <ZVResourceImage image={icon} width={16} height={16} className="shrink-0" />
    {children}
  </div>
)

// The whole height of a finger, around a small text.
const Link = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <button
    type="button"
    onClick={onTap}
    className="relative shrink-0 text-info after:absolute after:-inset-x-8 after:-inset-y-12"
  >
    {label}
  </button>
)
