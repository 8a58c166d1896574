import { goodsClient } from '@/common/services/goods-client'
import { list, maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { obtainPathAfterTarget } from '@/platform/navigation/address'
import { Cubit } from '@/platform/state/cubit'

interface Page404ScreenState {
  state: 'STATE_LOADING' | 'STATE_DONE_LOADING' | 'STATE_ERROR'
  /** Absent where an update helps. */
  message?: string | undefined
}

/** Tells whether a service lacks in this version only, or in the app as such. */
export class Page404ScreenBloc extends Cubit<Page404ScreenState> {
  readonly #url: string

  constructor(url: string) {
    super({ state: 'STATE_LOADING' })
    this.#url = url
  }

  async init(): Promise<void> {
    const categories = await goodsClient.get('payment/1.1/category', {
      query: { isActive: '1', platform: 'zorvo-buyer-web' },
      as: list(Category),
    })
    this.emit(
      categories.ok && categories.value.length > 0
        ? { state: 'STATE_DONE_LOADING', message: getMessage(this.#url, categories.value) }
        : { state: 'STATE_ERROR' },
    )
  }
}

const Category = record({ shortName: maybe.text(), href: maybe.text() })
type Category = Of<typeof Category>

/** The words for a service that only the web site has. */
export function getMessage(url: string, categories: readonly Category[]): string | undefined {
  const service = obtainPathAfterTarget(url, 'tien-ich')
  if (service !== 'the-game' && service !== 'tu-thien') return undefined
  const category = categories.find(({ href }) => href?.includes(`/${service}`))
  return `Bạn không thể sử dụng dịch vụ ${category?.shortName ?? 'này'} trên ứng dụng điện thoại. Thử lại trên website Zorvo bạn nhé.`
}
