import { Cubit } from '@/platform/state/cubit'
import { fetchInvoice, type Invoice, type InvoiceFieldEntity, issueInvoice } from './invoice-api'

export interface InvoiceField extends InvoiceFieldEntity {
  /** It is shown as wrong. */
  isWrong: boolean
}

type InvoiceState =
  | { kind: 'loading' }
  | { kind: 'failed' }
  | { kind: 'loaded'; invoice: Invoice; fields: readonly InvoiceField[] }

/** The form with which the buyer asks for an order's VAT invoice. */
export class InvoiceCubit extends Cubit<InvoiceState> {
  readonly #orderNumber: string

  constructor(orderNumber: string) {
    super({ kind: 'loading' })
    this.#orderNumber = orderNumber
  }

  async load(): Promise<void> {
    this.update({ kind: 'loading' })
    const answer = await fetchInvoice(this.#orderNumber)
    if (!answer.ok) return this.update({ kind: 'failed' })
    const invoice = answer.value
    // An empty form has no mistakes yet.
    const isFilled = invoice.fields.some(({ value }) => value !== '')
    const fields = invoice.fields.map((field) => ({ ...field, isWrong: isFilled && !isValid(field) }))
    this.update({ kind: 'loaded', invoice, fields })
  }

  updateField(index: number, value: string): void {
    const { state } = this
    if (state.kind !== 'loaded') return
    const fields = state.fields.map((field, place) =>
      place === index ? { ...field, value, isWrong: !isValid({ ...field, value }) } : field,
    )
    this.update({ ...state, fields })
  }

  /** Sends the form. Undefined when that fails, for whatever reason. */
  async issue() {
    const { state } = this
    if (state.kind !== 'loaded') return undefined
    const values = Object.fromEntries(state.fields.map(({ key, value }) => [key, value]))
    const answer = await issueInvoice(this.#orderNumber, values)
    return answer.ok ? answer.value.popup : undefined
  }
}

export function isValid({ regex, value }: InvoiceFieldEntity): boolean {
  try {
    return new RegExp(regex).test(value)
  } catch {
    // The server checks again; a pattern that can't be read mustn't keep the buyer from asking.
    return true
  }
}
