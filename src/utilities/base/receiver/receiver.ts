import { getLocalConfig, phonePrefixesOf } from '@/common/payment/config-api'
import { emailValidator, phoneValidator } from '@/common/ui/input/validators'
import { Cubit } from '@/platform/state/cubit'

const names = ['phone', 'email'] as const
type FieldName = (typeof names)[number]

export interface ReceiverState {
  phone: string
  email: string
  /** What was wrong at the last check, until it is changed. */
  errors: Partial<Record<FieldName, string>>
}

/** Who gets the codes or tickets of an order. */
export class Receiver extends Cubit<ReceiverState> {
  readonly #optional: FieldName | undefined
  #typed = new Set<FieldName>()

  /** An optional field may stay empty, but not wrong. */
  constructor({ optional }: { optional?: FieldName } = {}) {
    super({ phone: '', email: '', errors: {} })
    this.#optional = optional
  }

  type(name: FieldName, text: string): void {
    this.#typed.add(name)
    this.#enter(name, text)
  }

  /** Proposes what is known of the buyer, where they haven't typed anything. */
  propose(known: Partial<Record<FieldName, string | undefined>>): void {
    for (const name of names) {
      const text = known[name]
      if (text && !this.#typed.has(name)) this.#enter(name, text)
    }
  }

  #enter(name: FieldName, text: string): void {
    this.update(({ errors: { [name]: _, ...errors }, ...state }) => ({ ...state, [name]: text, errors }))
  }

  /** Marks what is missing or wrong, and answers whether all is well: for a checkout's `isComplete`. */
  readonly check = (): boolean => {
    const errors: ReceiverState['errors'] = {}
    const isNeeded = (name: FieldName) => name !== this.#optional || this.state[name] !== ''
    if (isNeeded('phone') && !phoneValidator(phonePrefixesOf(getLocalConfig()))(this.state.phone))
      errors.phone = 'Số điện thoại không hợp lệ'
    if (isNeeded('email') && !emailValidator(this.state.email)) errors.email = 'Email không hợp lệ'
    this.update((state) => ({ ...state, errors }))
    return Object.keys(errors).length === 0
  }
}
