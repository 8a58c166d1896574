import { Cubit } from '@/platform/state/cubit'
import { fetchTransferBanks, type TransferBank } from '@/wallet/base/bank-transfer/transfer-banks'
import { type GrelbyWalletBankTransferResponse, getGrelbyWalletBankTransfer } from './transfer-api'

interface BankTransferState {
  readonly accountId?: number
  /** Until it is there, the page shows its places. */
  readonly account?: GrelbyWalletBankTransferResponse
  readonly hasFailed: boolean
  readonly banks: readonly TransferBank[]
}

/** The account behind the wallet, and the banks that can transfer to it. */
export class GrelbyWalletBankTransferCubit extends Cubit<BankTransferState> {
  constructor() {
    super({ hasFailed: false, banks: [] })
  }

  load(): Promise<unknown> {
    return Promise.all([this.#loadAccount(), this.#loadBanks()])
  }

  async #loadAccount(): Promise<void> {
    this.emit({ ...this.state, hasFailed: false })
    const answer = await getGrelbyWalletBankTransfer()
    this.emit({ ...this.state, ...(answer.ok ? answer.value : { hasFailed: true }) })
  }

  async #loadBanks(): Promise<void> {
    if (this.state.banks.length > 0) return
    const banks = await fetchTransferBanks()
    if (banks.ok) this.emit({ ...this.state, banks: banks.value })
  }
}
