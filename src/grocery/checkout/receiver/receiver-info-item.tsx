/*
 * Shows one receiver as a choice card, with a flagged label on top for the default one. Whether it
 * is marked comes from the receiver's own `isSelected`, so the list has to be fetched with that
 * already set.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { nameAndPhoneNumberText, type ReceiverEntity } from '@/grocery/base/orders/receivers-api'
import { ChoiceCard } from '../parts/choice-card'

interface ReceiverInfoItemProps {
  receiver: ReceiverEntity
  onSelected: () => void
  onEdit: () => void
}

export const ReceiverInfoItem = ({ receiver, onSelected, onEdit }: ReceiverInfoItemProps) => {
  const text = nameAndPhoneNumberText(receiver)
  // The label is 24 high but reaches 4 under the card, and its lower padding of 4 keeps the text
  // clear of that strip. The edit button's padding widens the area for taps; its upper margin
  // stays 0 so that this area doesn't cover the name.
  return (
    <div>
      {receiver.isDefault && (
        <p className="-mb-4 flex h-24 w-fit items-center gap-4 rounded-t-4 bg-info px-8 pb-4 text-12 font-bold text-white">
          <ZVResourceImage image="icon16_flag" width={16} height={16} iconColor="currentColor" />
          Người nhận mặc định
        </p>
      )}
      <ChoiceCard isSelected={receiver.isSelected} label={text} onSelected={onSelected}>
        <p data-testid="receive_user_info_item_label" className="font-bold wrap-anywhere">
          {text}
        </p>
        <button
          type="button"
          data-testid="edit_receive_user_info_label"
          aria-label={`Sửa ${text}`}
          onClick={onEdit}
          className="relative -m-12 mt-0 p-12 text-info"
        >
          Sửa
        </button>
      </ChoiceCard>
    </div>
  )
}
