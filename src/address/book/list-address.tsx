/*
 * A page on which the buyer marks one of their addresses and confirms it, or opens the form to add
 * or edit one. Tapping a row only moves the mark in the bloc; the page closes with a result when
 * the footer button is tapped, after a detour over the map page if the address still needs a pin.
 * List, mark and status all come from the one bloc, so each change reaches the screen as a new
 * bloc state.
 */
import { useEffect } from 'react'
import { openAddressPage } from '@/address/base/address-pages'
import type { MapPoint } from '@/address/base/map-point'
import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { MediumButton, WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { showToast } from '@/common/ui/toast/show-toast'
import { readReal } from '@/platform/json/readers'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { type CustomerAddress, isPinned, nameAndPhoneNumber } from './customer-address'
import { ListAddressBloc } from './list-address-bloc'

export interface ListAddressProps {
  /** The address that is marked when the list opens. */
  addressId?: string
  /** The chosen address needn't be pinned on the map: parcels find their way by its words. */
  mayBeUnpinned?: boolean
  /** Hears which address was changed: it may be in use although the buyer chooses none now. */
  onChanged?: (addressId: string) => void
}

/**
 * The coordinates are read from the address's own text fields. A caller that sets `mayBeUnpinned`
 * can receive an address without a pin and shouldn't count on them.
 */
export interface ListAddressResult extends MapPoint {
  address: string
  addressId: string
  customerAddress: CustomerAddress
}

/** The buyer's addresses. It closes with the chosen one, whose place on the map is usually known then. */
export default function ListAddress({ addressId, mayBeUnpinned = false, onChanged }: ListAddressProps) {
  // The id is just the first mark: loading moves it when the book has no such address.
  const bloc = useOwnBloc(() => new ListAddressBloc(addressId))
  // `void` drops the promise, since React accepts only a cleanup function or nothing from an
  // effect.
  useEffect(() => void bloc.load(), [bloc])
  const { status, addresses, selectedId } = useBloc(bloc)
  const close = useClose<ListAddressResult>()

  // Serves the add button, which passes no address, and the edit button of a row. When the form
  // closes without an id, nothing was saved and nothing is loaded anew.
  const write = async (address?: CustomerAddress) => {
    const savedId = await openAddressPage('AddAddress', address && { address })
    if (savedId === undefined) return
    // Told before the reload, so the caller hears of the change even if loading fails or the buyer
    // then leaves without choosing.
    if (address) onChanged?.(address.addressId)
    // An edit keeps the present mark, an addition marks the new address. With a marked, editing b
    // leaves a marked, while adding c marks c. An empty saved id names no address, so the mark
    // stays then too.
    await bloc.load(address || !savedId ? undefined : savedId)
  }

  const choose = async () => {
    const { selected } = bloc
    const needsPin = selected && !mayBeUnpinned && !isPinned(selected)
    // The pinned copy has to replace `selected` here, because the result below takes its
    // coordinates from it.
    const address = needsPin ? await pin(bloc, selected) : selected
    // Covers three cases in which the page stays open: no address is marked, the map was closed
    // without a place, or the pin couldn't be saved.
    if (!address) return
    close({
      lat: readReal(address.latitude),
      long: readReal(address.longitude),
      address: address.fullAddress,
      addressId: address.addressId,
      customerAddress: address,
    })
  }

  // While loading, the list branch is drawn, so rows loaded earlier stay visible under the
  // spinner. The text for an empty book waits for 'loaded'; otherwise it would appear before the
  // first answer.
  return (
    <main className="flex size-full flex-col bg-surface">
      <header className="relative z-1 shrink-0 border-b border-line bg-white pt-[env(safe-area-inset-top)]">
        <Toolbar
          centerTitle
          className="h-48"
          leading={<BackButton className="size-48 text-muted" />}
          title={<h1 className="font-medium">Địa chỉ nhận hàng</h1>}
        />
      </header>
      <button
        type="button"
        onClick={() => write()}
        className="flex h-48 shrink-0 items-center gap-8 bg-white px-16 font-bold text-info active:bg-surface"
      >
        <Icon name="plus" className="size-20" />
        Thêm địa chỉ mới
      </button>
      {status === 'failed' ? (
        <div className="flex grow flex-col items-center gap-16 pt-64 text-muted">
          Không lấy được thông tin địa chỉ
          <MediumButton label="Thử lại" onTap={() => void bloc.load()} />
        </div>
      ) : status === 'loaded' && addresses.length === 0 ? (
        <p className="grow px-16 pt-64 text-center text-muted">
          Bạn chưa có địa chỉ nào. Hãy thêm địa chỉ để nhận hàng nhé!
        </p>
      ) : (
        <Scroller className="min-h-0 grow">
          <ul className="mt-8 flex flex-col">
            {addresses.map((address) => (
              <li key={address.addressId}>
                <AddressRow
                  address={address}
                  isSelected={address.addressId === selectedId}
                  onSelected={() => bloc.select(address.addressId)}
                  onEdit={() => write(address)}
                />
              </li>
            ))}
          </ul>
        </Scroller>
      )}
      {addresses.length > 0 && status !== 'failed' && (
        <footer className="shrink-0 border-t border-line bg-white px-16 pt-12 pb-[max(12px,env(safe-area-inset-bottom))]">
          <WideButton label="Chọn" onTap={choose} />
        </footer>
      )}
      {status === 'loading' && (
        <div role="status" className="absolute inset-0 flex items-center justify-center">
          <BrandSpinner />
        </div>
      )}
    </main>
  )
}

/** Asks where the address lies on the map. */
async function pin(bloc: ListAddressBloc, { fullAddress }: CustomerAddress) {
  const place = await openAddressPage('PinMapPage', {
    address: fullAddress,
    isVerifyBuyerAddress: true,
    title: 'Xác nhận vị trí trên bản đồ',
  })
  // Leaving the map is the buyer's own decision and ends quietly; only a failed save brings the
  // toast.
  if (!place) return undefined
  // The bloc pins the address that is marked in its state, not the one passed to this function, so
  // callers must pass the marked one.
  const pinned = await bloc.pin(place)
  if (!pinned) showToast('Có lỗi xảy ra, vui lòng thử lại', { status: 'warning' })
  return pinned
}

interface AddressRowProps {
  address: CustomerAddress
  isSelected: boolean
  onSelected: () => void
  onEdit: () => void
}

/**
 * The two buttons lie side by side, not one inside the other, so a tap on edit doesn't mark the
 * row as well.
 */
const AddressRow = ({ address, isSelected, onSelected, onEdit }: AddressRowProps) => (
  <div className="flex items-start border-b border-line bg-white">
    <button
      type="button"
      aria-pressed={isSelected}
      onClick={onSelected}
      className="flex min-w-0 grow items-start gap-12 py-16 pl-16 text-left"
    >
      <Icon
        name={isSelected ? 'radioOn' : 'radioOff'}
        className={`size-24 ${isSelected ? 'text-brand' : 'text-faint'}`}
      />
      <span className="flex min-w-0 flex-col items-start gap-4">
        <span className="font-bold">{nameAndPhoneNumber(address)}</span>
        <span className="text-body">
          {address.addressTypeName && <b>{address.addressTypeName}: </b>}
          {address.fullAddress}
        </span>
        {address.isDefaultShipping && (
          <span className="mt-4 flex items-center gap-4 rounded-4 bg-brand-tint px-8 py-4 text-12 text-brand">
            <ZVResourceImage
              image="icon16_pin_location"
              width={14}
              height={14}
              iconColor="var(--color-brand)"
            />
            Địa chỉ mặc định
          </span>
        )}
      </span>
    </button>
    <button type="button" onClick={onEdit} className="shrink-0 p-16 text-info">
      Sửa
    </button>
  </div>
)
