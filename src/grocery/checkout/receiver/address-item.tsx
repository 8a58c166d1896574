/*
 * Shows one address from the buyer's book as a choice card. A tap on the card itself goes to
 * `onSelected`, and one on the edit button goes to `onEdit`; an address that isn't pinned also
 * carries a hint to locate it.
 */
import { type CustomerAddress, isPinned, nameAndPhoneNumber } from '@/address/book/customer-address'
import { ChoiceCard } from '../parts/choice-card'

interface AddressItemProps {
  address: CustomerAddress
  isSelected: boolean
  onSelected: () => void
  onEdit: () => void
}

export function AddressItem({ address, isSelected, onSelected, onEdit }: AddressItemProps) {
  const { addressTypeName, fullAddress } = address
  const name = nameAndPhoneNumber(address)
  // The chosen card pads its right side by 48 instead of 16 to make room for the tick. The edit
  // button takes that back with its right margin: 16 - 12 and 48 - 44 both leave 4, so it stays in
  // place when the choice changes.
  return (
    <ChoiceCard isSelected={isSelected} label={`${name}, ${fullAddress}`} onSelected={onSelected}>
      {!isPinned(address) && <p className="mb-8 text-12 text-info">Định vị để cập nhật phí giao hàng</p>}
      <p className="truncate font-bold">{name}</p>
      <div className="mt-4 flex items-start gap-8">
        <p className="min-w-0 grow leading-20 text-body">
          {addressTypeName && <b>{addressTypeName}: </b>}
          {fullAddress}
        </p>
        <button
          type="button"
          aria-label={`Sửa ${name}`}
          onClick={onEdit}
          className={`relative -m-12 shrink-0 p-12 text-info ${isSelected ? '-mr-44' : ''}`}
        >
          Sửa
        </button>
      </div>
    </ChoiceCard>
  )
}
