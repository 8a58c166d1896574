import { type Recipient, showEditRecipient } from '@/grocery/base/receiver/show-edit-recipient'
import {
  trackReceiverInfoChange,
  trackReceiverInfoChangeConfirm,
} from '@/grocery/base/tracking/profile-events'

/** Lets the buyer write who takes the order. Nothing when that can't be, which the buyer is told. */
export function showEditCustomerInfo(receiver: Recipient): Promise<Recipient | undefined> {
  trackReceiverInfoChange({ receiverName: receiver.name, receiverPhone: receiver.phone })
  return showEditRecipient(receiver, {
    title: 'Thay đổi thông tin người nhận',
    buttonLabel: 'Xong',
    onWritten: ({ name, phone }) =>
      trackReceiverInfoChangeConfirm({ receiverName: name, receiverPhone: phone }),
  })
}
