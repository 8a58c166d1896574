/*
 * Loads the delivery configuration for one sort, copies its addresses into local state and lets
 * the buyer mark one, which the bottom button hands to whoever opened the page. Adding and editing
 * both go through the form page, and its result is worked into the local copy without another
 * request. Only a form that closes without a result makes the list load again. The mark is kept as
 * an id and looked up in the current list at each render, so it follows an address that was edited
 * and disappears with one that was deleted.
 */
import { useEffect, useState } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useClose } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/utility-pages'
import { fetchConfig } from '../delivery-api'
import { type DeliveryAddress, receiverOf } from '../delivery-records'
import type { Sort } from '../sort'
import { trackAddresses } from '../track-deliveries'

interface AddressListProps {
  sort: Sort
  /** The address that is marked when the list opens. */
  chosen?: number
}

/** The addresses that the service keeps for the buyer; closed with the one they choose. */
export default function AddressListPage({ sort, chosen }: AddressListProps) {
  const close = useClose<DeliveryAddress>()
  const config = useOwnBloc(() => new Fetched(() => fetchConfig(sort)))
  const { isLoading, answer } = useBloc(config)
  const [addresses, setAddresses] = useState<readonly DeliveryAddress[]>([])
  // The prop only gives the first value; later taps change this state alone.
  const [chosenId, setChosenId] = useState(chosen)
  // When loading gives nothing, the addresses already held stay as they are.
  const refresh = async () => {
    const loaded = await config.load()
    if (loaded) setAddresses(loaded.addresses)
    return loaded
  }
  // Used for the first load and for a retry. The reload after a form goes to refresh directly, so
  // it isn't tracked again.
  const load = async () => {
    const loaded = await refresh()
    if (loaded) trackAddresses(loaded.addresses, chosen)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => void load(), [])

  // Without an address the form adds one; with one it changes or deletes that one.
  const edit = useOneAtATime(async (address?: DeliveryAddress) => {
    const result = await openPage('deliveryAddressForm', { sort, ...(address && { address }) })
    // What was sent may have arrived although no answer came.
    if (!result) return refresh()
    // Works on the list as it is when the form closes, not as it was when it opened. A new N turns
    // [A, B] into [A, N, B], and an empty list into [N]. An edited address is found by object
    // identity, so it keeps its place even if it has no id.
    setAddresses((before) => {
      if ('deletedId' in result) return before.filter(({ addressId }) => addressId !== result.deletedId)
      if (address) return before.map((old) => (old === address ? result.saved : old))
      // Behind the first one, which is the default.
      return [...before.slice(0, 1), result.saved, ...before.slice(1)]
    })
  })
  // Without the check for undefined, an address that has no id would count as chosen while nothing
  // is chosen yet.
  const selected = addresses.find(({ addressId }) => addressId !== undefined && addressId === chosenId)

  // A good answer is looked at before isLoading, so the list shows whenever the bloc holds one.
  // The bottom button gets no onTap until an address is selected.
  return (
    <BasePaymentMain type="withBar" title="Địa chỉ nhận hàng">
      {answer?.ok ? (
        <div className="flex size-full flex-col text-14 text-utility-ink">
          <button
            type="button"
            onClick={() => void edit()}
            className="mb-8 flex items-center justify-between bg-white p-16 font-bold text-info"
          >
            Thêm địa chỉ mới
            <Icon name="chevronDown" className="size-20 -rotate-90" />
          </button>
          <Scroller className="min-h-0 grow">
            <ul className="divide-y divide-line bg-white">
              {addresses.map((address, place) => (
                <li key={address.addressId ?? place} className="flex items-start gap-12 p-16">
                  <button
                    type="button"
                    aria-pressed={address === selected}
                    onClick={() => setChosenId(address.addressId)}
                    className="flex min-w-0 grow gap-12 text-left"
                  >
                    <Icon
                      name={address === selected ? 'radioOn' : 'radioOff'}
                      className={`size-24 shrink-0 ${address === selected ? 'text-brand' : 'text-muted'}`}
                    />
                    <span className="min-w-0">
                      <b className="block">
                        {[receiverOf(address), address.phone].filter(Boolean).join(' - ')}
                      </b>
                      {address.fullAddress}
                      {address.isDefault && (
                        <span className="mt-4 block w-fit rounded-4 bg-brand-tint px-8 py-4 text-12 text-brand">
                          Địa chỉ mặc định
                        </span>
                      )}
                    </span>
                  </button>
                  <button type="button" onClick={() => void edit(address)} className="text-info">
                    Sửa
                  </button>
                </li>
              ))}
            </ul>
          </Scroller>
          <BottomButton label="Chọn" onTap={selected && (() => close(selected))} />
        </div>
      ) : isLoading ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage onRetry={() => void load()} />
      )}
    </BasePaymentMain>
  )
}
