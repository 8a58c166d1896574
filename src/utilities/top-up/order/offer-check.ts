import { Cubit } from '@/platform/state/cubit'
import { validateBuyingFlashSale } from '../flash-sale-api'

/** Whether the buyer may still have a product at the price of the sale. As long as nobody knows, they may. */
export class OfferCheck extends Cubit<{ isRefused: boolean; message: string }> {
  constructor() {
    super({ isRefused: false, message: '' })
  }

  async ask(saleId: number): Promise<void> {
    const answer = await validateBuyingFlashSale(saleId)
    if (answer.ok) this.update({ isRefused: !answer.value.isAvailable, message: answer.value.errorMessage })
  }
}
