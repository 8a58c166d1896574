/*
 * Loads the groups of icons for the selected region and keeps them in a map shared by all cubits,
 * so that a later one for the same region and icon starts out loaded. The constructor merely looks
 * into that map; the request is made by `load`, which the owner has to call. After an error `load`
 * may be called again, while in the loaded state it returns at once.
 */
import { ogClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams, selectedRegionId } from '@/grocery/core/og-manager'
import { IconEntity } from '@/grocery/product/icons-entity'
import { nested } from '@/grocery/product/product-fields'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'

export const IconGroupEntity = record({ title: text(), icons: list(nested(IconEntity)) })
export type IconGroupEntity = Of<typeof IconGroupEntity>

type CategoryState =
  | { readonly kind: 'CategoryLoading' }
  | { readonly kind: 'CategoryLoaded'; readonly groups: readonly IconGroupEntity[] }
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
    // Taken before the wait: should the region change meanwhile, the answer is still filed under
    // the one selected when it was asked for.
    const key = keyOf(this.#iconId)
    const answer = await ogClient.get('/icon/group', {
      base: OGConfig.OG_URL_V2(),
      query: { ...getBaseUrlParams(), icon_id: this.#iconId },
      as: record({ groups: list(nested(IconGroupEntity), 'list') }),
    })
    if (!answer.ok) return this.update({ kind: 'CategoryError' })
    const { groups } = answer.value
    // An empty answer isn't kept, so the next cubit asks again, though this one counts as loaded.
    if (groups.length > 0) known.set(key, groups)
    this.update({ kind: 'CategoryLoaded', groups })
  }
}

const known = new Map<string, readonly IconGroupEntity[]>()

/**
 * Region 3 and icon 12 give "3 12". Both are needed, as the request depends on the icon too.
 */
const keyOf = (iconId: string) => `${selectedRegionId()} ${iconId}`
