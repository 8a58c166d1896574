import { openPage } from '@/grocery/base/grocery-pages'
import type { CheckoutBloc } from '../checkout-bloc'

/** Lets the buyer put right who takes the order. */
export async function goToSelectReceiverPage(checkout: CheckoutBloc): Promise<void> {
  const { reqCustomerInfo: receiver } = checkout.state.checkoutInfo ?? {}
  const chosen = await openPage('SelectReceiverPage', {
    receiverId: receiver?.receiverId ?? '',
    phone: receiver?.telephoneForStation ?? '',
    name: receiver?.fullNameForStation ?? '',
    isEditImmediately: true,
  })
  if (!chosen) return
  checkout.change({ userInfoError: '' })
  await checkout.updateCustomerInfo({ receiverId: chosen.hash, fullName: chosen.name, phone: chosen.phone })
}
