/*
 * Loads the buyer's addresses when it is mounted, lists them with the chosen one on top, and hands
 * the id of the one to deliver to up through `onAddressSelected`. An address without a place on
 * the map goes through the map page and is saved before it counts as chosen. Loading and saving
 * both go through `book`, whose state decides which of the views is drawn. The form for a new or
 * changed address either ends in a choice or leads to a fresh load.
 */
import { useEffect, useEffectEvent } from 'react'
import { openAddressPage } from '@/address/base/address-pages'
import { getCustomerAddress, saveCustomerAddress } from '@/address/book/address-api'
import { type CustomerAddress, isPinned } from '@/address/book/customer-address'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import {
  trackShippingInfoDeliveryAction,
  trackShippingInfoDeliveryFormView,
  trackShippingInfoDeliveryView,
} from '@/grocery/base/tracking/shipping-events'
import { AddButton } from '@/grocery/base/ui/add-button'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { AddressItem } from './address-item'

interface D2DTabProps {
  /**
   * If no address in the book has this id, none is marked and the order stays as it was fetched.
   */
  selectedAddressId: string
  onAddressSelected: (addressId: string) => void
}

/** Lets the buyer choose to whose door the order goes. */
export function D2DTab({ selectedAddressId, onAddressSelected }: D2DTabProps) {
  const book = useOwnBloc(() => new Fetched(getCustomerAddress))
  const { isLoading, answer } = useBloc(book)

  const load = async () => {
    // The view is counted only when there is something to see: an undefined outcome and an empty
    // list both stop here. A retry or a reload after an edit passes through here too and counts
    // again.
    if ((await book.load())?.length) trackShippingInfoDeliveryView({})
  }
  // The effect event lets the effect call the present `load` without listing it as a dependency,
  // so that it runs on mounting and not after each render.
  const start = useEffectEvent(load)
  useEffect(() => void start(), [])

  const choose = async (address: CustomerAddress) => {
    trackShippingInfoDeliveryAction({ action: 'select_address' })
    // A pinned address is reported at once. Otherwise the choice waits for `pin`, and if that
    // gives false nothing is reported and the tab stays as it is.
    if (isPinned(address) || (await pin(address))) onAddressSelected(address.addressId)
  }
  /** Asks where it is, which decides on the fee. */
  const pin = async (address: CustomerAddress) => {
    const place = await openAddressPage('PinMapPage', {
      address: address.fullAddress,
      isVerifyBuyerAddress: true,
      title: 'Xác nhận vị trí trên bản đồ',
    })
    // The map page was left without a place, so there is nothing to save.
    if (!place) return false
    const { lat, long, address: fullAddress } = place
    // The copy keeps the address's id and other fields, so that the save changes this entry. The
    // map gives numbers while the entry holds text, hence `String`, and the address found on the
    // map replaces the one written before.
    const pinned = { ...address, latitude: String(lat), longitude: String(long), fullAddress }
    // The save runs in place of the usual fetch. An undefined outcome means it brought no list,
    // and then the address must not be reported as chosen.
    return (await book.load(() => saveCustomerAddress(pinned))) !== undefined
  }
  // Without an address this adds one, with one it edits it. If 701 is chosen, saving 701 or a new
  // address reports its id, while saving 702 only loads the list again. Leaving the form of an
  // existing address also reloads; giving up a new one does nothing.
  const write = async (address?: CustomerAddress) => {
    trackShippingInfoDeliveryAction({ action: address ? 'adjust_address' : 'new_address' })
    trackShippingInfoDeliveryFormView({})
    const savedId = await openAddressPage('AddAddress', address && { address })
    // An address that is written now is the one that is meant.
    if (savedId && (!address || address.addressId === selectedAddressId)) onAddressSelected(savedId)
    else if (address) await load()
  }

  // Empty before the first answer and after a failure too, which is why the invitation to add an
  // address also asks for `answer?.ok`. The sort works on a copy and leaves the fetched answer
  // untouched: with 702 chosen, 700, 701, 702 becomes 702, 700, 701.
  const addresses = answer?.ok ? pinnedFirst(answer.value, selectedAddressId) : []
  const addButton = <AddButton label="Thêm địa chỉ mới" onTap={() => void write()} />
  return (
    <div className="relative flex size-full flex-col bg-white">
      {answer && !answer.ok && (
        <NothingFound
          image="img_chi1"
          title="Không lấy được thông tin địa chỉ"
          message="Thử lại bạn nhé."
          buttonText="Thử lại"
          onPressed={() => void load()}
        />
      )}
      {answer?.ok && addresses.length === 0 && (
        <div className="flex grow flex-col items-center justify-center gap-16 px-16">
          <ZVResourceImage image="img_empty" width={140} height={140} />
          <p className="text-muted">Thêm địa chỉ giao hàng tận nơi bạn nhé (có phí).</p>
          {addButton}
        </div>
      )}
      {addresses.length > 0 && (
        <>
          <div className="shrink-0 border-b-8 border-surface p-16">{addButton}</div>
          <Scroller className="min-h-0 grow p-16">
            <NoticeBar
              type="info"
              hasShadow={false}
              message="Chọn địa chỉ bạn muốn giao tận nơi (có phí). "
            />
            <ul className="mt-16 flex flex-col gap-12">
              {addresses.map((address) => (
                <li key={address.addressId}>
                  <AddressItem
                    address={address}
                    isSelected={address.addressId === selectedAddressId}
                    onSelected={() => void choose(address)}
                    onEdit={() => void write(address)}
                  />
                </li>
              ))}
            </ul>
          </Scroller>
        </>
      )}
      {isLoading && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </div>
  )
}

/** The chosen address comes first, the others keep their order. */
const pinnedFirst = (addresses: readonly CustomerAddress[], selectedId: string) =>
  addresses.toSorted(
    (one, other) => Number(other.addressId === selectedId) - Number(one.addressId === selectedId),
  )
