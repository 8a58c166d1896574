import type { HttpFailure, Refusal } from '@/platform/http/client'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import type { Category } from '../../base/catalogue/category'
import { refreshHomeWidget } from '../../base/refresh-home-widget'
import { isLoan } from '../bill-kind'
import { billOrdered, savedBillsChanged } from '../bill-news'
import { canBePaid, type FoundBills, findBills, firstBill } from '../found-bills'
import { type BillOrder, withAmount, withPackage } from '../order/bill-order'
import {
  type BillKind,
  type BillProvider,
  branchFor,
  loadBillKinds,
  loadProviders,
} from '../providers/bill-providers'
import { trackCheck } from '../track-bills'

/** How much of a loan's instalment is paid. */
export type LoanPart = 'whole' | 'least' | 'other'

export interface BillFormState {
  status: 'loading' | 'loaded' | { failure: HttpFailure | Refusal }
  /** All of this kind. */
  providers: readonly BillProvider[]
  kind?: BillKind
  provider?: BillProvider
  code: string
  codeError: string
  /** The buyer wanted to go on without it. */
  missing?: 'provider' | 'code'
  isChecking: boolean
  /** What can be paid for this very code at this very provider. */
  found?: FoundBills
  part: LoanPart
  /** In đồng, for another part. */
  typedAmount: number
  /** The place of the chosen one among the packages: two may cost the same. */
  packageAt?: number
}

/** The form of one kind of bills: the customer's code is looked up, and what was found is paid. */
export class BillForm extends Cubit<BillFormState> {
  readonly category: Category
  /** There is an order for the bill already. */
  readonly ordered = new Signal<{ message: string; orderId: string }>()
  /** The server's words that aren't about the code. */
  readonly told = new Signal<string>()
  readonly #wantedCode: string
  readonly #wantedProvider: string
  readonly #forgetNews: () => void
  #checks = 0

  constructor(category: Category, { searchParams }: URL) {
    super({
      status: 'loading',
      providers: [],
      code: '',
      codeError: '',
      isChecking: false,
      ...noChoice,
    })
    this.category = category
    this.#wantedCode = searchParams.get('mkh') ?? ''
    this.#wantedProvider = (searchParams.get('ncc') ?? '').toLowerCase()
    this.#forgetNews = billOrdered.listen(({ kind, customerId }) => {
      if (kind === category.id && customerId === this.state.code) this.clear()
    })
  }

  get #kind(): string {
    return this.category.id ?? ''
  }

  async load(): Promise<void> {
    this.update((state) => ({ ...state, status: 'loading' }))
    const [providers, kinds] = await Promise.all([loadProviders(), loadBillKinds()])
    if (!providers.ok || !kinds.ok) {
      const { failure } = providers.ok ? (kinds as Exclude<typeof kinds, { ok: true }>) : providers
      return this.update((state) => ({ ...state, status: { failure } }))
    }
    const own = providers.value.filter(({ category }) => category === this.#kind)
    const kind = kinds.value.find(({ id }) => id === this.#kind)
    const provider = this.#firstProvider(own)
    this.update((state) => ({
      ...state,
      status: 'loaded',
      providers: own,
      code: formatCode(this.#wantedCode, this.#kind, provider?.providerName),
      ...(kind && { kind }),
      ...(provider && { provider }),
    }))
  }

  #firstProvider(own: readonly BillProvider[]): BillProvider | undefined {
    if (this.#kind === 'electric-bill') return own[0]
    const wanted = own.find(({ providerId }) => providerId.toLowerCase() === this.#wantedProvider)
    return wanted ?? (own.length === 1 ? own[0] : undefined)
  }

  /** Another provider knows other codes. */
  chooseProvider(provider: BillProvider): void {
    this.#letGo({ provider, code: '' })
  }

  setCode(code: string): void {
    if (code !== this.state.code) this.#letGo({ code })
  }

  /** For the next bill, which may come from another provider. */
  clear(): void {
    this.#letGo({ code: '' })
    const provider = this.#firstProvider(this.state.providers)
    this.update(({ provider: _, ...state }) => ({ ...state, ...(provider && { provider }) }))
  }

  /** What was found, and is still being looked up, belongs to another code or provider. */
  #letGo(change: Partial<BillFormState>): void {
    this.#checks++
    this.update(({ found: _, packageAt: __, missing: ___, ...state }) => ({
      ...state,
      ...noChoice,
      codeError: '',
      isChecking: false,
      ...change,
    }))
  }

  choosePart(part: LoanPart): void {
    this.update((state) => ({ ...state, part }))
  }

  typeAmount(typedAmount: number): void {
    this.update((state) => ({ ...state, part: 'other', typedAmount }))
  }

  choosePackage(packageAt: number): void {
    this.update((state) => ({ ...state, packageAt }))
  }

  /** Whether there is a provider and a code; marks what is missing. */
  isFilledIn(): boolean {
    const { provider, code } = this.state
    const missing = !provider ? 'provider' : code === '' ? 'code' : undefined
    this.update(({ missing: _, ...state }) => ({ ...state, ...(missing && { missing }) }))
    return missing === undefined
  }

  /** Looks up the code's bills. */
  async check(): Promise<void> {
    const { provider, code } = this.state
    if (!provider || code === '' || this.state.isChecking) return
    const number = ++this.#checks
    this.update((state) => ({ ...state, isChecking: true, codeError: '' }))
    const kind = this.#kind
    const { productId, providerId } = branchFor(provider, code)
    const answer = await findBills({
      kind,
      customerId: code,
      productId,
      ...(['water-bill', 'internet-bill'].includes(kind) && { providerId }),
    })
    if (number !== this.#checks || this.isDisposed) return
    trackCheck({ kind, customerId: code, found: answer.ok ? answer.value : undefined })
    this.update((state) => ({ ...state, isChecking: false }))
    if (!answer.ok) return this.#refuse(answer.failure)
    if (canBePaid(answer.value)) {
      this.update((state) => ({ ...state, ...noChoice, found: answer.value }))
      refreshHomeWidget()
    } else this.#explain(answer.value)
    savedBillsChanged.send()
  }

  #refuse(message = ''): void {
    this.update((state) => ({ ...state, codeError: message || 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!' }))
  }

  #explain({ returnCode, responseMessage = '', orderId, isShowModal }: FoundBills): void {
    if (orderId && isShowModal) {
      this.setCode('')
      this.ordered.send({ message: responseMessage, orderId })
    } else if (returnCode === notAboutCode && responseMessage) this.told.send(responseMessage)
    else this.#refuse(responseMessage)
  }

  /** What is paid when the buyer goes on now. */
  get order(): BillOrder | undefined {
    const { provider, found, code, packageAt } = this.state
    if (!provider || !found) return undefined
    const order = { category: this.category, provider: branchFor(provider, code), customerId: code }
    if (found.isPrepaid)
      return packageAt === undefined ? undefined : { ...order, found: withPackage(found, packageAt) }
    if (!isLoan(this.#kind)) return { ...order, found }
    const amount = amountToPay(this.state)
    return amount === undefined ? undefined : { ...order, found: withAmount(found, amount) }
  }

  override dispose(): void {
    super.dispose()
    this.#forgetNews()
  }
}

const noChoice = { part: 'whole', typedAmount: 0 } as const

/** The provider has a trouble of its own. */
const notAboutCode = 99

/** The bounds between which a loan's instalment may be paid; nothing where it is all or none. */
export function boundsOf({ found }: BillFormState): { least: number; most: number } | undefined {
  const bill = found && firstBill(found)
  if (!bill?.isPartiable) return undefined
  return { least: bill.minAmount ?? Number.NaN, most: Number(bill.maxAmount) }
}

/** What the buyer pays of a loan; nothing while that isn't an amount that may be paid. */
export function amountToPay(state: BillFormState): number | undefined {
  const whole = Number(state.found && firstBill(state.found)?.maxAmount)
  const bounds = boundsOf(state)
  if (!bounds || state.part === 'whole') return whole > 0 ? whole : undefined
  const amount = state.part === 'least' ? bounds.least : state.typedAmount
  return amount > 0 && amount >= bounds.least && amount <= bounds.most ? amount : undefined
}

const longestCode = 25
const digitsAndLetters = /[^a-zA-Z0-9-]/g
const lettersWithMarks = /[^A-Za-zÀ-ȕ0-9\-_+.]|[×÷]/g

/** Takes out of a code what the kind's codes can't have. */
export function formatCode(text: string, kind: string | undefined, provider = ''): string {
  const kept = text.replace(
    provider === 'NewLife' ? /[^a-zA-Z0-9\-.@]/g : (strangers.get(kind) ?? lettersWithMarks),
    '',
  )
  return (kind === 'electric-bill' ? kept.toUpperCase() : kept).slice(0, longestCode)
}

const strangers = new Map<string | undefined, RegExp>([
  ['electric-bill', digitsAndLetters],
  ['water-bill', digitsAndLetters],
  ['internet-bill', /[^a-zA-Z0-9\-_]/g],
])
