import { fetchWebCategories } from '@/common/catalogue/categories-api'
import type { Category } from '@/common/catalogue/category'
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
    const categories = await fetchWebCategories()
    this.emit(
      categories && categories.length > 0
        ? { state: 'STATE_DONE_LOADING', message: getMessage(this.#url, categories) }
        : { state: 'STATE_ERROR' },
    )
  }
}

/** The words for a service that only the web site has. */
export function getMessage(
  url: string,
  categories: readonly Pick<Category, 'shortName' | 'href'>[],
): string | undefined {
  const service = obtainPathAfterTarget(url, 'tien-ich')
  if (service !== 'the-game' && service !== 'tu-thien') return undefined
  const category = categories.find(({ href }) => href?.includes(`/${service}`))
  return `Bạn không thể sử dụng dịch vụ ${category?.shortName ?? 'này'} trên ứng dụng điện thoại. Thử lại trên website Zorvo bạn nhé.`
}
