import { getUsableConfig } from '@/common/payment/config-api'
import type { Order } from '@/common/payment/order'
import { finalUser } from '@/common/session/final-user'
import { Cubit } from '@/platform/state/cubit'
import type { Category } from '../../base/catalogue/category'
import { type Provider, providerNamed } from '../../base/price-list/price-list'
import { Catalogue } from '../catalogue'
import type { FlashSaleItem } from '../flash-sale-api'
import { FlashSaleBloc, itemsOnSale } from '../flash-sale-bloc'
import { mostCards, wishesIn } from '../link-wishes'
import { granted, isOnSale, type Offer, offersOf, type Wish, wishFor } from '../offers'
import type { TelcoOrder } from '../order/telco-order'

interface CardPurchaseState {
  /** The operator's name or id. */
  providerName?: string
  wish?: Wish
  quantity: number
  /** The last order that is to be repeated. */
  repeatedId?: string
  /** The buyer wanted to pay, and this was missing. */
  missing?: 'provider' | 'price'
  /** An article about cards of data. */
  helpLink: string
}

/** What can be ordered by what the buyer has chosen. */
interface CardChoice {
  provider?: Provider | undefined
  offers: readonly Offer[]
  offer?: Offer | undefined
  quantity: number
  priceError: string
}

/** Cards with a code, for credit or for data. */
export class CardPurchase extends Cubit<CardPurchaseState> {
  readonly category: Category
  readonly catalogue: Catalogue
  readonly sale: FlashSaleBloc

  constructor(category: Category, link: URL) {
    const { provider, wish, quantity } = wishesIn(link, category)
    super({
      ...(provider && { providerName: provider }),
      ...(wish && { wish }),
      quantity,
      helpLink: '',
    })
    this.category = category
    this.catalogue = new Catalogue(category.id ?? '')
    this.sale = new FlashSaleBloc(category.id ?? '')
  }

  /** For a buyer who has come, or is another one now, and to have the newest prices. */
  async load(): Promise<void> {
    void this.sale.load()
    const prices = this.catalogue.load()
    if (this.category.id === 'data-card') {
      const { serviceConfig } = await getUsableConfig()
      this.update((state) => ({ ...state, helpLink: serviceConfig?.helpDataCard ?? '' }))
    }
    await prices
  }

  get choice(): CardChoice {
    const { providerName, wish, quantity, missing, repeatedId } = this.state
    const provider = providerNamed(this.catalogue.state.providers, providerName)
    const offers = provider ? offersOf(provider, itemsOnSale(this.sale.state)) : []
    const offer = provider && granted(wish, offers, provider.id)
    const priceError =
      missing !== 'price'
        ? ''
        : repeatedId
          ? 'Mệnh giá đang tạm hết. Vui lòng chọn mệnh giá khác.'
          : 'Vui lòng chọn mệnh giá'
    return { provider, offers, offer, quantity: !offer || isOnSale(offer) ? 1 : quantity, priceError }
  }

  chooseProvider({ id }: Provider): void {
    this.update(({ helpLink }) => ({ helpLink, providerName: id, quantity: 1 }))
  }

  chooseOffer(offer: Offer): void {
    const { provider, quantity } = this.choice
    if (!provider || offer.isSoldOut) return
    this.update(({ missing: _, repeatedId: __, ...state }) => ({
      ...state,
      wish: wishFor(offer, provider.id),
      quantity,
    }))
  }

  chooseOnSale({ provider: name, productCode = '' }: FlashSaleItem): void {
    const provider = providerNamed(this.catalogue.state.providers, name)
    if (!provider) return
    if (provider.id !== this.choice.provider?.id) this.chooseProvider(provider)
    const offer = this.choice.offers.find((one) => isOnSale(one) && one.productId === productCode)
    if (offer) this.chooseOffer(offer)
  }

  changeQuantity(by: 1 | -1): void {
    this.update((state) => ({
      ...state,
      quantity: Math.min(Math.max(this.choice.quantity + by, 1), mostCards),
    }))
  }

  /** Takes over an earlier order. */
  repeat({ id = '', provider = '', product = '', quantities = 1 }: Order): void {
    this.update(({ helpLink }) => ({
      helpLink,
      providerName: provider,
      wish: { productId: product, isOnSale: false },
      quantity: Math.min(Math.max(quantities, 1), mostCards),
      repeatedId: id,
    }))
  }

  get chosen(): TelcoOrder | undefined {
    const { provider, offer, quantity } = this.choice
    if (!provider || !offer) return undefined
    const { phoneNumber: phone = '', displayName: receiverName = '' } =
      finalUser.state.user.wallet?.profile ?? {}
    return { category: this.category, provider, offer, quantity, phone, receiverName }
  }

  /** The order, or nothing: then the page says what is missing. */
  order(): TelcoOrder | undefined {
    const { chosen } = this
    const missing = chosen ? undefined : this.choice.provider ? 'price' : 'provider'
    this.update(({ missing: _, ...state }) => ({ ...state, ...(missing && { missing }) }))
    return chosen
  }

  override dispose(): void {
    super.dispose()
    this.catalogue.dispose()
    this.sale.dispose()
  }
}
