import { awaitedTopups } from './create-topup'

/** The buyer may have paid in the e-wallet while the phone ended the module: they hear then what became of the money. */
export default function startOnlineTopups(): void {
  awaitedTopups.listen(async ({ orderCode }, end) => {
    const { errorOf, showTopupStatus } = await import('./topup-status-page')
    await showTopupStatus({ orderCode, walletError: errorOf(end) })
  })
}
