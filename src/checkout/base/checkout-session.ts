import { ofBuyer } from '@/common/session/buyer'
import { CheckoutInfo } from '@/common/session/host-records'
import type { DateTime } from '@/platform/format/date-time'
import type { HttpFailure } from '@/platform/http/client'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { fail, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { checkoutClient } from './checkout-client'
import { CheckoutError } from './checkout-error'
import { CheckoutAnswer, CheckoutModel, currentAddress, type Product } from './checkout-model'
import { checkoutRequest, type RequestOptions } from './checkout-request'
import type { Payment } from './payment'
import { isPlaced, SavedOrder } from './saved-order'
import { isRefused, refusalIn, type SelectedVoucher } from './vouchers'

/** The checkout that is going on, as all its pages show it. */
export interface CheckoutState {
  /** How the host opened it. */
  readonly launch: CheckoutInfo
  /** Until the first answer: what only the first request carries is still to be sent. */
  readonly isFirst: boolean
  /** The last answer; nothing before the first one. */
  readonly model: CheckoutModel | undefined
  /** What the service objects to. */
  readonly errors: readonly CheckoutError[]
  /** The dialog for these errors has been shown. */
  readonly areErrorsTold: boolean
  /** A request is on its way or waits for its turn. */
  readonly isLoading: boolean

  // What the next request says for the buyer.
  readonly addressId: string
  readonly carrierCode: string
  readonly payment: Payment | undefined
  /** The method before the last change of it. */
  readonly previousPayment: Payment | undefined
  /** What stood under a combined payment when it was chosen. */
  readonly combinedSubTitle: string
  /** Cards that were entered during this checkout, as the service wants them back. */
  readonly addedCards: readonly unknown[]
  readonly shopVoucher: SelectedVoucher | undefined
  readonly products: readonly Product[]
  /** 1 goes on without the products that can't be bought. */
  readonly ignoreInvalidProduct: number
  readonly note: string
  readonly receiveEmail: string
  /** The day for which an e-voucher is bought. */
  readonly useDate: DateTime | undefined
  readonly otpCode: string

  /** The carrier of the last answer without errors. */
  readonly previousCarrierCode: string
  /** The buyer came without an address. */
  readonly isNewBuyer: boolean
  /** The order, once it has been placed. */
  readonly order: SavedOrder | undefined
  readonly isPlacing: boolean
  /** There may be an order although nobody has confirmed it; also while one is being placed. */
  readonly mayHaveOrder: boolean
}

const first: CheckoutState = {
  launch: CheckoutInfo.make(),
  isFirst: true,
  model: undefined,
  errors: [],
  areErrorsTold: false,
  isLoading: false,
  addressId: '',
  carrierCode: '',
  payment: undefined,
  previousPayment: undefined,
  combinedSubTitle: '',
  addedCards: [],
  shopVoucher: undefined,
  products: [],
  ignoreInvalidProduct: -1,
  note: '',
  receiveEmail: '',
  useDate: undefined,
  otpCode: '',
  previousCarrierCode: '',
  isNewBuyer: false,
  order: undefined,
  isPlacing: false,
  mayHaveOrder: false,
}

class CheckoutSession extends Cubit<CheckoutState> {
  #last: Promise<unknown> = Promise.resolve()
  #waiting = 0
  /** Answers to the checkout before change nothing in this one. */
  #number = 0

  /** Forgets the last checkout and begins another. */
  start(launch: CheckoutInfo): void {
    this.#number++
    this.#waiting = 0
    this.#last = Promise.resolve()
    this.update({ ...first, launch })
  }

  /**
   * Asks what becomes of the checkout with a choice of the buyer's. Only the answer makes the choice hold: after a
   * failure everything is as before. Requests go out one after another, each with what the one before has changed.
   */
  reload(
    choice: Partial<CheckoutState> = {},
    options: RequestOptions = {},
  ): Promise<Result<CheckoutAnswer, HttpFailure>> {
    return this.#inTurn(async () => {
      const asked = { ...this.state, ...choice }
      const answer = await checkoutClient.post('info', checkoutRequest(asked, options), {
        as: CheckoutAnswer,
      })
      const isEmpty = answer.ok && !answer.value.model && answer.value.errors.length === 0
      return [isEmpty ? fail({ kind: 'empty' }) : answer, (value) => this.#take(choice, value)]
    })
  }

  /** Places the order, once. After some failures there may be one all the same: `mayHaveOrder` remembers that. */
  async save(choice: Partial<CheckoutState> = {}): Promise<Result<SavedOrder, HttpFailure>> {
    const { mayHaveOrder } = this.state
    const saved = await this.#inTurn<SavedOrder>(async () => {
      const asked = { ...this.state, ...choice }
      const body = checkoutRequest(asked, { isSave: true })
      this.update((state) => ({ ...state, isPlacing: true, mayHaveOrder: true }))
      const answer = await checkoutClient.post('save-order', body, { as: SavedOrder })
      const isUnclear = answer.ok && isPlaced(answer.value) && answer.value.orderNumber === ''
      return [
        isUnclear ? fail({ kind: 'empty' }) : answer,
        (order) =>
          this.update((state) => ({
            ...state,
            useDate: undefined,
            errors: order.errors,
            areErrorsTold: false,
            products: order.products.length > 0 ? order.products : state.products,
            order: isPlaced(order) ? order : undefined,
            // A refusal says nothing of the try before.
            mayHaveOrder: mayHaveOrder && !isPlaced(order),
          })),
      ]
    })
    // Another checkout or another buyer has taken its place.
    if (!saved.ok && saved.failure.kind === 'cancelled') return saved
    const isNone = !saved.ok && !mayHaveActed(saved.failure)
    this.update((state) => ({ ...state, isPlacing: false, ...(isNone && { mayHaveOrder }) }))
    return saved
  }

  /** Asks something else about this checkout, in turn with the rest. */
  ask<T>(ask: () => Promise<Result<T, HttpFailure>>, take = (_: T) => {}): Promise<Result<T, HttpFailure>> {
    return this.#inTurn(async () => [await ask(), take])
  }

  async #inTurn<T>(
    ask: () => Promise<[Result<T, HttpFailure>, take: (value: T) => void]>,
  ): Promise<Result<T, HttpFailure>> {
    const number = this.#number
    const isPast = () => number !== this.#number
    const run = async (): Promise<Result<T, HttpFailure>> => {
      if (isPast()) return fail({ kind: 'cancelled' })
      const [answer, take] = await ask()
      if (isPast()) return fail({ kind: 'cancelled' })
      if (answer.ok) take(answer.value)
      return answer
    }
    this.#waiting++
    this.update((state) => ({ ...state, isLoading: true }))
    const turn = this.#last.then(run)
    this.#last = turn.catch(() => {})
    try {
      return await turn
    } finally {
      if (!isPast()) {
        this.#waiting--
        this.update((state) => ({ ...state, isLoading: this.#waiting > 0 }))
      }
    }
  }

  #take(choice: Partial<CheckoutState>, answer: CheckoutAnswer): void {
    if (!answer.model && this.state.model) {
      // The service only objects to the choice: the order stands as before.
      this.update((state) => ({ ...state, errors: answer.errors, areErrorsTold: false }))
      return
    }
    // What was typed meanwhile stays.
    const asked = { ...this.state, ...choice }
    const { model, errors } = withVoucherError(answer.model ?? CheckoutModel.make(), answer.errors)
    const { shipping, products, payment, vouchers, customer } = model
    const carrierCode = shipping?.currentCarrier ?? ''
    this.update({
      ...asked,
      launch: {
        ...asked.launch,
        productHashes: products.hashes.length > 0 ? products.hashes : asked.launch.productHashes,
      },
      isFirst: asked.isFirst && !asked.launch.shopId,
      model,
      errors,
      areErrorsTold: false,
      isLoading: this.state.isLoading,
      addressId: currentAddress(model)?.addressId ?? asked.addressId,
      carrierCode,
      payment: payment.current,
      shopVoucher: isRefused(vouchers?.shop) ? undefined : vouchers?.shop,
      products: products.products.length > 0 ? products.products : asked.products,
      ignoreInvalidProduct: -1,
      // The service proposes; the buyer's own word wins.
      note: asked.note || model.note,
      receiveEmail: asked.receiveEmail || (customer.receiveEmail?.email ?? ''),
      previousCarrierCode: errors.length === 0 ? carrierCode : asked.previousCarrierCode,
    })
  }
}

/** The one checkout of the module. */
export const checkout = ofBuyer(new CheckoutSession(first))

/** The first voucher that the service has refused stands among the errors. */
function withVoucherError(model: CheckoutModel, errors: readonly CheckoutError[]) {
  const { vouchers } = model
  const message = vouchers && refusalIn(vouchers)
  if (!vouchers || message === undefined) return { model, errors }
  return {
    model: { ...model, vouchers: { ...vouchers, error: message } },
    errors: [...errors, CheckoutError.make({ message })],
  }
}
