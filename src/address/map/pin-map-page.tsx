/*
 * Shows a map under a fixed pin and closes with the place the buyer confirms. The cubit holds the
 * centre, the address and whether a search is going on; the page draws that state and passes the
 * buyer's gestures back. Moving the map lifts the pin, and resting it drops the pin and looks up
 * the address, during which the confirm button has its disabled style. Typing an address or asking
 * for the phone's position moves the same pin. A place far from the opening address may need a
 * second yes before the page closes.
 */
import { useEffect, useState } from 'react'
import { openAddressPage } from '@/address/base/address-pages'
import type { MapPoint } from '@/address/base/map-point'
import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { SearchFieldButton } from '@/common/ui/input/search-field'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { WideButton } from '@/common/ui/kit/buttons'
import { ConfirmationDialog } from '@/common/ui/kit/confirmation-dialog'
import { showToast } from '@/common/ui/toast/show-toast'
import { isJsonObject } from '@/platform/json/json-object'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { preferences } from '@/platform/storage/preferences'
import { MapView } from './map-view'
import { PinMapCubit } from './pin-map-cubit'
import { useMapAccess } from './use-map-access'

/**
 * Coordinates win over the address, and 0 with 0 counts as none given. When both come, the address
 * keeps its words until the pin is put elsewhere. With neither, the map opens where the phone is
 * or was last seen.
 */
export interface PinMapPageProps extends Partial<MapPoint> {
  /** Where the map opens, if no coordinates are given. */
  address?: string | undefined
  title?: string | undefined
  /** The place belongs to the address: one far from it is asked for again. */
  isVerifyBuyerAddress?: boolean | undefined
  onTapMyLocation?: (() => void) | undefined
}

export interface PinnedPlace extends MapPoint {
  /**
   * Empty when no address is known for the spot, which can still be confirmed.
   */
  address: string
}

/** Lets the buyer point at a place on the map, and closes with it. */
export default function PinMapPage({
  title = 'Chọn vị trí trên bản đồ',
  isVerifyBuyerAddress = false,
  onTapMyLocation,
  ...beginning
}: PinMapPageProps) {
  // `beginning` is what the named props leave over: the coordinates and the address.
  const cubit = useOwnBloc(() => new PinMapCubit(beginning))
  // Until this has found a centre, the page shows the spinner instead of the map. `void` drops the
  // promise, because React takes whatever an effect returns for its cleanup.
  useEffect(() => void cubit.open(), [cubit])
  const { center, address, isSearching, me } = useBloc(cubit)
  const [isTipShown, setIsTipShown] = useState(!haveUnderstoodScreenTip())
  const close = useClose<PinnedPlace>()

  const findMe = useMapAccess({
    async onReady() {
      // `isDisposed` is read after the wait, so that no error is shown for a cubit that was
      // disposed of while the phone was being asked.
      if ((await cubit.goToMe()) || cubit.isDisposed) return
      showToast('Lỗi khi lấy vị trí, vui lòng thử lại sau', { status: 'error' })
    },
  })
  // The search begins with the address now under the pin. A found place without an address is
  // looked up by its name; if no point is known for it either, the pin stays. The distance is
  // still measured from where the map was opened, not from the place found here.
  const type = async () => {
    const place = await openAddressPage('SearchAddressPage', { keyword: address })
    if (place) await cubit.goTo(place.address || place.name)
  }
  // Lifting marks the address as being searched before the new one is known, so the old address
  // can't pass for that of the new place. The first move also puts the tip away for good.
  const move = () => {
    cubit.lift()
    if (isTipShown) saveUnderstoodScreenTip()
    setIsTipShown(false)
  }
  const confirm = async () => {
    if (!center) return
    // Exactly the limit is still near: with 500, a pin 500 metres away closes the page at once and
    // one 630 metres away asks first. The distance is 0 when the map was opened without a place,
    // so nothing is asked then.
    const isFar = isVerifyBuyerAddress && cubit.distance > farAway
    if (!isFar || (await isFarPlaceMeant(cubit.distance))) close({ ...center, address })
  }

  return (
    <main className="flex size-full flex-col bg-surface">
      <header className="z-1 shrink-0 bg-white pt-[env(safe-area-inset-top)] shadow-[0_1px_4px_rgb(15_30_41/12%)]">
        <Toolbar
          centerTitle
          className="h-48"
          leading={<BackButton className="size-48 text-muted" />}
          title={<h1 className="truncate font-medium">{title}</h1>}
        />
        <div className="px-16 pb-12">
          <SearchFieldButton text={address} hint="Nhập địa chỉ" onTap={type} />
        </div>
      </header>
      <div className="relative min-h-0 grow">
        {center ? (
          <>
            <MapView center={center} me={me} onMove={move} onRest={(point) => void cubit.drop(point)} />
            <Pin isLifted={isSearching} tip={isTipShown ? 'Kéo bản đồ để ghim đúng vị trí của bạn' : ''} />
            <MyLocationButton
              onTap={() => {
                // Told on every tap, before it is known whether the phone can be found.
                onTapMyLocation?.()
                void findMe()
              }}
            />
          </>
        ) : (
          <div role="status" className="flex size-full items-center justify-center">
            <BrandSpinner />
          </div>
        )}
      </div>
      <footer className="z-1 shrink-0 rounded-t-16 bg-white px-16 pt-16 pb-[max(16px,env(safe-area-inset-bottom))] shadow-[0_-2px_8px_rgb(15_30_41/10%)]">
        <h2 className="text-12 text-muted">Vị trí đã ghim</h2>
        <p aria-live="polite" className="mt-4 line-clamp-2 min-h-40 font-medium">
          {isSearching ? 'Đang tìm địa chỉ...' : address || 'Chưa rõ địa chỉ của vị trí này'}
        </p>
        <WideButton
          style={center && !isSearching ? 'Primary' : 'Disable'}
          label="Xác nhận vị trí"
          onTap={confirm}
          className="mt-12"
        />
      </footer>
    </main>
  )
}

/** Its tip stands in the middle of the map; it rises while the map is moved. */
const Pin = ({ isLifted, tip }: { isLifted: boolean; tip: string }) => (
  <div className="pointer-events-none absolute inset-0 flex items-center justify-center">
    <span className="absolute h-6 w-14 rounded-[50%] bg-ink/30" />
    <svg
      viewBox="0 0 40 52"
      width="40"
      height="52"
      aria-hidden="true"
      className={`absolute -mt-52 transition-transform duration-200 ${isLifted ? '-translate-y-10' : ''}`}
    >
      <path
        d="M20 51C13 41 2 31 2 19a18 18 0 0 1 36 0c0 12-11 22-18 32z"
        fill="var(--color-brand)"
        stroke="white"
        strokeWidth="2"
      />
      <circle cx="20" cy="19" r="7" fill="white" />
    </svg>
    {tip && <p className="absolute -mt-160 rounded-8 bg-ink-soft px-12 py-8 text-center text-white">{tip}</p>}
  </div>
)

const MyLocationButton = ({ onTap }: { onTap: () => void }) => (
  <button
    type="button"
    aria-label="Vị trí của tôi"
    onClick={onTap}
    className="absolute right-16 bottom-16 flex size-44 items-center justify-center rounded-full bg-white text-body shadow-[0_1px_6px_rgb(15_30_41/25%)] active:bg-surface"
  >
    <svg
      viewBox="0 0 24 24"
      className="size-24"
      fill="none"
      stroke="currentColor"
      strokeWidth="2"
      aria-hidden="true"
    >
      <circle cx="12" cy="12" r="7" />
      <path d="M12 1v4M12 19v4M1 12h4M19 12h4" />
      <circle cx="12" cy="12" r="2.5" fill="currentColor" stroke="none" />
    </svg>
  </button>
)

/** In metres. */
const farAway = setting('address.farFromPin', 500)

/**
 * Only an answer of true lets the page close; after false the buyer is back at the map with the
 * pin unchanged.
 */
const isFarPlaceMeant = (metres: number) =>
  showDialog<boolean>(<FarPlaceDialog metres={metres} />, {
    overlay: true,
    barrier: 'rgb(0 0 0 / 54%)',
    label: 'Vị trí cách xa địa chỉ',
  })

function FarPlaceDialog({ metres }: { metres: number }) {
  // Taken inside the dialog, so it closes the dialog with the answer and not the page beneath.
  const close = useClose<boolean>()
  // 630.4 becomes "630 m" and 1234 becomes "1,2 km", with the decimal comma that Vietnamese uses.
  const distance =
    metres < 1000 ? `${Math.round(metres)} m` : `${(metres / 1000).toFixed(1).replace('.', ',')} km`
  return (
    <ConfirmationDialog
      title="Vị trí cách xa địa chỉ"
      content={`Vị trí bạn ghim cách địa chỉ khoảng ${distance}. Bạn vẫn chọn vị trí này?`}
      firstButtonLabel="Ghim lại"
      secondButtonLabel="Xác nhận"
      onTapFirstButton={() => close(false)}
      onTapSecondButton={() => close(true)}
    />
  )
}

/**
 * Changing this key or the member stored under it would show the tip again to buyers who have
 * already moved the map.
 */
const tipKey = 'og_pin_map'

/**
 * Anything but a stored object with a literal true counts as not understood, so a missing or odd
 * value shows the tip.
 */
function haveUnderstoodScreenTip(): boolean {
  const stored = preferences.json(tipKey)
  return isJsonObject(stored) && stored.loaded_pin_map_og === true
}

const saveUnderstoodScreenTip = () => preferences.set(tipKey, { loaded_pin_map_og: true })
