/*
 * Shows up to two saved addresses above the other suggestions, with a button to the full list. It
 * keeps no state: each tap hands the address, or the wish to see all, to the page that rendered
 * it.
 */
import { type CustomerAddress, nameAndPhoneNumber } from '@/address/book/customer-address'
import { PinSign } from '../../base/ui/pin-sign'

/**
 * Each row holds two buttons side by side, not one inside the other, since HTML doesn't allow
 * nested buttons: the wide one calls `onChoose`, the pin calls `onPin`.
 */
interface SavedAddressesProps {
  /**
   * The order matters: only the first two are shown, so of five addresses the last three are
   * reached through `onShowAll`.
   */
  addresses: readonly CustomerAddress[]
  onChoose: (address: CustomerAddress) => void
  /** The buyer wants to see or correct where it lies on the map. */
  onPin: (address: CustomerAddress) => void
  onShowAll: () => void
}

/** The first of the buyer's own addresses, and the way to the others. */
export function SavedAddresses({ addresses, onChoose, onPin, onShowAll }: SavedAddressesProps) {
  // With no addresses the heading and the button to the full list are left out as well, not just
  // the rows.
  if (addresses.length === 0) return null
  return (
    <section aria-label="Địa điểm của tôi">
      <header className="flex h-40 items-center justify-between pl-16">
        <h2 className="text-12 font-medium text-muted">ĐỊA ĐIỂM CỦA TÔI</h2>
        <button type="button" onClick={onShowAll} className="h-full px-16 text-12 font-medium text-info">
          Xem tất cả
        </button>
      </header>
      <ul>
        {addresses.slice(0, 2).map((address) => (
          <li key={address.addressId} className="flex h-72 border-b border-line bg-white">
            <button
              type="button"
              onClick={() => onChoose(address)}
              className="flex min-w-0 grow flex-col justify-center gap-8 pl-16 text-left active:bg-surface"
            >
              <span className="w-full truncate font-bold">{nameAndPhoneNumber(address)}</span>
              <span className="w-full truncate text-12 text-muted">
                {address.addressTypeName && <b>{address.addressTypeName}: </b>}
                {address.fullAddress}
              </span>
            </button>
            <button
              type="button"
              aria-label={`Xem trên bản đồ: ${address.fullAddress}`}
              onClick={() => onPin(address)}
              className="flex w-56 shrink-0 items-center justify-center text-brand"
            >
              <PinSign className="size-24" />
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
}
