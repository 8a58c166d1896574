import { Cubit } from '@/platform/state/cubit'

/** The products that the buyer removes in the voucher sheet; each sheet provides one to its pages. */
export class RemovedProductIds extends Cubit<readonly string[]> {
  constructor() {
    super([])
  }
}
