import { getLocalConfig, getUsableConfig, phonePrefixesOf } from '@/common/payment/config-api'
import type { Order } from '@/common/payment/order'
import { type FinalUser, finalUser, isSignedIn } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import type { TirselProfile } from '@/common/session/tirsel-profile'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import type { Category } from '../../base/catalogue/category'
import { isSameName, type Provider, providerNamed } from '../../base/price-list/price-list'
import { Catalogue } from '../catalogue'
import type { FlashSaleItem } from '../flash-sale-api'
import { FlashSaleBloc, itemsOnSale } from '../flash-sale-bloc'
import { wishesIn } from '../link-wishes'
import { granted, type Offer, offersOf, type Wish, wishFor } from '../offers'
import { credited, type TelcoOrder } from '../order/telco-order'
import { isOldNumber, isTooLong, isWhole, plainNumber, prefixOf } from './phone-numbers'

/** What the buyer has told so far. What follows from it is worked out anew each time: see `choice`. */
interface PhoneTopUpState {
  number: string
  /** Whose it is, if that is known. */
  name: string
  /** It is the buyer's own and came by itself. */
  isFilledIn: boolean
  /** Chosen for this very number. Otherwise the number tells. */
  providerName?: string
  wish?: Wish
  /** The last order that is to be repeated. */
  repeatedId?: string
  /** The buyer wants to keep a number that begins in the old way. */
  refusedPrefix?: string
  /** The buyer wanted to pay, and this was missing. */
  missing?: 'number' | 'price'
  prefixes: ReadonlyMap<string, string>
}

/** What can be ordered by what the buyer has told. */
interface PhoneChoice {
  provider?: Provider | undefined
  isComplete: boolean
  numberError: string
  /** Absent until it is known whose prices count. */
  offers?: readonly Offer[]
  offer?: Offer | undefined
  priceError: string
}

/** A mobile number and what it is to get: credit, or a pack of data. */
export class PhoneTopUp extends Cubit<PhoneTopUpState> {
  readonly category: Category
  readonly catalogue: Catalogue
  /** Packs of data have none, and it isn't loaded for them. */
  readonly sale = new FlashSaleBloc('topup')
  /** The number has got its credit, and another one is wanted. */
  readonly emptied = new Signal()
  readonly #isOrdered: boolean
  readonly #forgetCredited: () => void
  #filledInFor: string | undefined

  constructor(category: Category, link: URL) {
    const { phone = '', provider, wish, isOrdered } = wishesIn(link, category)
    // Else the number tells the operator: only who has ordered knows that it has moved to another one.
    const isProviderTold = isOrdered ? phone !== '' : !phone && wish !== undefined && !isData(category)
    super({
      number: plainNumber(phone),
      name: '',
      isFilledIn: false,
      ...(wish && { wish }),
      ...(provider && isProviderTold && { providerName: provider }),
      prefixes: phonePrefixesOf(getLocalConfig()),
    })
    this.category = category
    this.#isOrdered = isOrdered
    this.#forgetCredited = credited.listen((number) => {
      if (isData(category) || plainNumber(number) !== this.state.number) return
      this.setNumber('')
      this.emptied.send()
    })
    this.catalogue = new Catalogue(category.id ?? '')
  }

  /** For a buyer who has come, or is another one now, and to have the newest prices. */
  async load(): Promise<void> {
    if (!isData(this.category)) void this.sale.load()
    const prices = this.catalogue.load()
    this.#fillIn(await payingUser())
    const config = await getUsableConfig()
    this.update((state) => ({ ...state, prefixes: phonePrefixesOf(config) }))
    await prices
  }

  /** Puts the buyer's own number in, once, unless there is another; and takes it out when they have signed out. */
  #fillIn(user: FinalUser): void {
    const { phoneNumber = '', defaultTelco = '' } = this.#ownProfile(user) ?? {}
    if (phoneNumber === this.#filledInFor) return
    this.#filledInFor = phoneNumber
    if (this.state.isFilledIn) this.setNumber('')
    const { number, providerName } = this.state
    const isOfOther = providerName !== undefined && !isSameName(providerName, defaultTelco)
    // After an order the buyer wants another number: their own may be the one that was topped up.
    if (number !== '' || phoneNumber === '' || isOfOther || this.#isOrdered) return
    this.setNumber(phoneNumber)
    this.update((state) => ({ ...state, isFilledIn: true }))
  }

  #ownProfile(user: FinalUser): TirselProfile | undefined {
    const isKnown = isData(this.category) ? isSignedIn(user) : user.userStatus === 'Linked'
    return isKnown ? user.wallet?.profile : undefined
  }

  get choice(): PhoneChoice {
    const { number, wish, missing, repeatedId, refusedPrefix } = this.state
    const name = this.#providerName()
    const provider = providerNamed(this.catalogue.state.providers, name)
    const isUsable = isWhole(number) && !(isData(this.category) && isOldNumber(number))
    const isComplete = provider !== undefined && isUsable
    const numberError =
      refusedPrefix && number.startsWith(refusedPrefix)
        ? `Đầu số ${refusedPrefix} không được hỗ trợ.`
        : name !== undefined && !provider
          ? 'Nhà mạng này không được hỗ trợ'
          : isTooLong(number) || (missing === 'number' && number)
            ? 'Số điện thoại không hợp lệ'
            : missing === 'number'
              ? 'Vui lòng nhập số điện thoại'
              : ''
    const priceError =
      missing !== 'price'
        ? ''
        : repeatedId
          ? 'Mệnh giá đang tạm hết. Vui lòng chọn mệnh giá khác.'
          : 'Vui lòng chọn mệnh giá'
    if (!provider || (number !== '' && !isComplete)) return { provider, isComplete, numberError, priceError }
    const offers = isData(this.category)
      ? packsOf(provider)
      : offersOf(provider, itemsOnSale(this.sale.state))
    // A pack of another operator holds something else.
    const isLost = isData(this.category) && (wish?.providerId ?? provider.id) !== provider.id
    const offer = isLost ? undefined : granted(wish, offers, provider.id)
    return { provider, isComplete, numberError, priceError, offers, offer }
  }

  /** Numbers move between operators: the buyer knows best, then what the buyer's account says of their own number. */
  #providerName(): string | undefined {
    const { number, providerName, prefixes } = this.state
    if (providerName !== undefined) return providerName
    const { phoneNumber, defaultTelco } = this.#ownProfile(finalUser.state.user) ?? {}
    if (defaultTelco && number !== '' && number === phoneNumber) return defaultTelco
    const prefix = prefixOf(number)
    return prefix && (prefixes.get(prefix) ?? 'unknown')
  }

  /** `name` tells whose it is. */
  setNumber(text: string, name = ''): void {
    const number = plainNumber(text)
    if (number === this.state.number) {
      this.update((state) => ({ ...state, name: name || state.name }))
      return
    }
    const wish = this.#wishHere()
    this.update(({ prefixes, refusedPrefix }) => ({
      number,
      name,
      isFilledIn: false,
      prefixes,
      ...(wish && { wish }),
      ...(refusedPrefix && number.startsWith(refusedPrefix) && { refusedPrefix }),
    }))
  }

  /** The same phone by its new number: it stays with the operator that was chosen for it. */
  convertNumber(number: string): void {
    const { name, providerName } = this.state
    this.setNumber(number, name)
    if (providerName !== undefined) this.update((state) => ({ ...state, providerName }))
  }

  /** Keeps where it was made: at another operator it means the same price. */
  #wishHere(): Wish | undefined {
    const { wish } = this.state
    const id = this.choice.provider?.id
    return wish && id !== undefined && wish.providerId === undefined ? { ...wish, providerId: id } : wish
  }

  chooseProvider({ id }: Provider): void {
    const wish = this.#wishHere()
    this.update(({ repeatedId: _, missing: __, ...state }) => ({
      ...state,
      providerName: id,
      ...(wish && { wish }),
    }))
  }

  chooseOffer(offer: Offer): void {
    const { provider } = this.choice
    if (!provider || offer.isSoldOut) return
    this.update(({ missing: _, repeatedId: __, ...state }) => ({
      ...state,
      wish: wishFor(offer, provider.id),
    }))
  }

  /** False when the number that is typed belongs to another operator. */
  chooseOnSale({ provider: name, productCode = '', originalPrice = 0 }: FlashSaleItem): boolean {
    const provider = providerNamed(this.catalogue.state.providers, name)
    const { provider: present } = this.choice
    if (!provider) return true
    if (present && present.id !== provider.id && this.state.number !== '') return false
    const wish = { providerId: provider.id, productId: productCode, price: originalPrice, isOnSale: true }
    this.update(({ missing: _, repeatedId: __, ...state }) => ({
      ...state,
      ...(present?.id !== provider.id && { providerName: provider.id }),
      wish,
    }))
    return true
  }

  /** Takes over an earlier order, with its operator. */
  repeat({ id = '', phoneNumber = '', receiverName = '', provider = '', product = '' }: Order): void {
    this.setNumber(phoneNumber, receiverName)
    const { id: providerId = provider } = providerNamed(this.catalogue.state.providers, provider) ?? {}
    this.update((state) => ({
      ...state,
      providerName: provider,
      repeatedId: id,
      wish: { providerId, productId: product, isOnSale: false },
    }))
  }

  /** The buyer won't have an old number converted. */
  refusePrefix(prefix: string): void {
    this.update((state) => ({ ...state, refusedPrefix: prefix }))
  }

  get chosen(): TelcoOrder | undefined {
    const { isComplete, provider, offer } = this.choice
    if (!isComplete || !provider || !offer) return undefined
    const { number: phone, name } = this.state
    const receiverName = name || (isData(this.category) ? 'Số ngoài danh bạ' : '')
    return { category: this.category, provider, offer, phone, receiverName }
  }

  /** The order, or nothing: then the page says what is missing. */
  order(): TelcoOrder | undefined {
    const { chosen } = this
    const missing = chosen ? undefined : this.choice.isComplete ? 'price' : 'number'
    this.update(({ missing: _, ...state }) => ({ ...state, ...(missing && { missing }) }))
    return chosen
  }

  override dispose(): void {
    super.dispose()
    this.#forgetCredited()
    this.catalogue.dispose()
    this.sale.dispose()
  }
}

export const isData = ({ id }: Category): boolean => id === 'topup-data'

const packsOf = ({ groups, products }: Provider): readonly Offer[] =>
  groups.length > 0 ? groups.flatMap((group) => group.products) : products
