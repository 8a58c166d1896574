/*
 * Loads the groups of icons and keeps them for later cubits. The constructor starts with
 * `CategoryLoaded` if the map `known` has groups for the region and icon, and `load` then returns
 * without a request. Otherwise `load` goes through `CategoryLoading` to the groups or to
 * `CategoryError`, from which it can be called again.
 */
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'
import { getBaseUrlParams, selectedRegionId } from '../core/chosen-station'
import { groceryAddresses } from '../core/grocery-addresses'
import { groceryClient } from '../core/grocery-client'
import { IconEntity } from '../goods/icons'
import { nested, rows } from '../goods/product-fields'

export const IconGroup = record({ title: text(), icons: rows(nested(IconEntity)) })
export type IconGroup = Of<typeof IconGroup>

type CategoryState =
  | { readonly kind: 'CategoryLoading' }
  | { readonly kind: 'CategoryLoaded'; readonly groups: readonly IconGroup[] }
  | { readonly kind: 'CategoryError' }

/** All ways into the store, in groups. Each region's are asked for once. */
export class CategoryGroupsCubit extends Cubit<CategoryState> {
  readonly #iconId: string

  /** The icon that the buyer came by, if any. */
  constructor(iconId: string) {
    const groups = known.get(keyOf(iconId))
    super(groups ? { kind: 'CategoryLoaded', groups } : { kind: 'CategoryLoading' })
    this.#iconId = iconId
  }

  async load(): Promise<void> {
    if (this.state.kind === 'CategoryLoaded') return
    this.update({ kind: 'CategoryLoading' })
    // Taken before the request, so that groups are filed under the region they were asked for,
    // even if another is chosen meanwhile.
    const key = keyOf(this.#iconId)
    const answer = await groceryClient.get('/icon/group', {
      base: groceryAddresses.OG_URL_V2(),
      query: { ...getBaseUrlParams(), icon_id: this.#iconId },
      as: record({ groups: rows(nested(IconGroup), 'list') }),
    })
    if (!answer.ok) return this.update({ kind: 'CategoryError' })
    const { groups } = answer.value
    // An empty answer is shown but not kept, so the next cubit asks again.
    if (groups.length > 0) known.set(key, groups)
    this.update({ kind: 'CategoryLoaded', groups })
  }
}

/**
 * Shared by all cubits of this module and never emptied here.
 */
const known = new Map<string, readonly IconGroup[]>()

const keyOf = (iconId: string) => `${selectedRegionId()} ${iconId}`
