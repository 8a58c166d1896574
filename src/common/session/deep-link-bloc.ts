import { parseAddress } from '@/platform/navigation/address'
import { Cubit } from '@/platform/state/cubit'

export interface DeepLinkState {
  id: 'Loading' | 'Done'
  originUri: string | undefined
  queryParams: Readonly<Record<string, string>>
}

/** The address by which the buyer entered the utilities. Payments and analytics need its parameters much later. */
export class DeepLinkBloc extends Cubit<DeepLinkState> {
  constructor() {
    super({ id: 'Loading', originUri: undefined, queryParams: {} })
  }

  /** Takes over the address of an entry; one without an address keeps the parameters. */
  init(uri?: string): void {
    const queryParams = uri === undefined ? this.state.queryParams : queryOf(uri)
    this.emit({ id: 'Done', originUri: uri, queryParams })
  }
}

export const deepLinkBloc = new DeepLinkBloc()

/** Whether the buyer came to pay at once, without choosing anything. */
export function isQuickPayment(address: string): boolean {
  return queryOf(address).ttn === 'true'
}

export function isQuickPaymentFromProfile(address: string): boolean {
  return isQuickPayment(address) && !!queryOf(address).navigation
}

const queryOf = (address: string): Record<string, string> =>
  Object.fromEntries(parseAddress(address)?.searchParams ?? [])
