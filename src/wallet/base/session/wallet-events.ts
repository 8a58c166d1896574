import { Signal } from '@/platform/state/signal'

/** Who changes the account or its money tells it here; the home and whoever shows them ask anew. */
export const walletEvents = {
  kycChanged: new Signal(),
  balanceChanged: new Signal(),
}
