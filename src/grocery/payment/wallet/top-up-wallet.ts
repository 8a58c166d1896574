/*
 * Asks for a way to top up and follows it to the end. Only the online way can lead to true,
 * because its page reports "success"; the other two are awaited as well but answer false, as their
 * pages report no arrival of money.
 */
import { session } from '@/common/session/session'
import { reasonOf } from '@/grocery/base/core/grocery-client'
import { locateBuyer } from '@/grocery/base/grelby-wallet/locate-buyer'
import { checkTopup } from '@/grocery/base/grelby-wallet/topup'
import { openPage } from '@/grocery/base/grocery-pages'
import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import type { PaymentMethodBloc } from '../methods/payment-method-bloc'
import { showSupportTopup } from './show-support-topup'

/** Lets the buyer put money into the grocery's wallet in a way that the method offers. True when it has arrived. */
export async function topUpWallet(methods: PaymentMethodBloc, method: PaymentMethodEntity): Promise<boolean> {
  // A sheet closed without a choice gives `undefined` and ends in `default`, as does an action
  // that has no case here.
  switch (await showSupportTopup(method.popupMessageTopups)) {
    case 'top-up-grelby-wallet-online':
      return topUpOnline(method)
    case 'top-up-grelby-wallet-home':
      await topUpAtHome(methods)
      return false
    case 'top-up-grelby-wallet-station':
      await topUpAtStation(methods)
      return false
    default:
      return false
  }
}

/**
 * A missing or empty `amountMissing` opens the page without arguments, so
 * `disableChangePhoneNumber` goes along only with an amount.
 */
async function topUpOnline({ amountMissing }: PaymentMethodEntity): Promise<boolean> {
  const args = amountMissing ? { amountMissing, disableChangePhoneNumber: true } : {}
  return (await openPage('GrelbyWalletTopup', args)) === 'success'
}

async function topUpAtHome(methods: PaymentMethodBloc): Promise<void> {
  const answer = await methods.busy.during(checkTopup())
  if (!answer.ok) return showToastMessage(reasonOf(answer.failure) || 'Unexpected error')
  const { isValidateError, limitNote, minAmount, maxAmount } = answer.value
  // Has to come before the page opens: a refused top-up hands the whole answer to the bloc, and
  // its limits are not used.
  if (isValidateError) return methods.refuseTopup(answer.value)
  const phoneNumber = session.user.state?.phone ?? ''
  await openPage('TopupPage', { phoneNumber, limitNote, minAmount, maxAmount })
}

async function topUpAtStation({ busy }: PaymentMethodBloc): Promise<void> {
  // Without a place no page opens.
  const place = await locateBuyer({ during: (task) => busy.during(task) })
  if (place) await openPage('ogNearestRechargeLocation', place)
}
