import { session } from '@/common/session/session'
import type { PaymentMethodEntity } from '@/grocery/checkout/data/payment-records'
import { goToPage } from '@/grocery/core/og-router'
import { showToastMessage } from '@/grocery/shared/kit/show-toast-message'
import type { PaymentMethodBloc } from '../methods/payment-method-bloc'
import { checkTopup } from './check-topup'
import { goToRechargeLocations } from './go-to-recharge-locations'
import { showSupportTopup } from './show-support-topup'
import './wallet-pages'

/** Lets the buyer put money into the grocery's wallet in a way that the method offers. True when it has arrived. */
export async function topUpWallet(methods: PaymentMethodBloc, method: PaymentMethodEntity): Promise<boolean> {
  switch (await showSupportTopup(method.popupMessageTopups)) {
    case 'top-up-grelby-wallet-online':
      return topUpOnline(method)
    case 'top-up-grelby-wallet-home':
      await topUpAtHome(methods)
      return false
    case 'top-up-grelby-wallet-station':
      await goToRechargeLocations(methods.busy)
      return false
    default:
      return false
  }
}

async function topUpOnline({ amountMissing }: PaymentMethodEntity): Promise<boolean> {
  const args = amountMissing ? { amountMissing, disableChangePhoneNumber: true } : {}
  return (await goToPage('GrelbyWalletTopup', args)) === 'success'
}

async function topUpAtHome(methods: PaymentMethodBloc): Promise<void> {
  const answer = await methods.busy.during(checkTopup())
  if (!answer.ok) return showToastMessage('Unexpected error')
  const { isValidateError, limitNote, minAmount, maxAmount } = answer.value
  if (isValidateError) return methods.refuseTopup(answer.value)
  const phoneNumber = session.user.state?.phone ?? ''
  await goToPage('TopupPage', { phoneNumber, limitNote, minAmount, maxAmount })
}
