import { normalizeString } from '@/platform/format/search-text'
import type { BillKind, BillProvider, ProviderGroup } from './bill-providers'

/** One row of the first sheet, behind which there may be several providers. */
export interface GroupOfProviders extends Pick<ProviderGroup, 'name' | 'description' | 'logoUrl'> {
  key: string
  providers: readonly BillProvider[]
}

/**
 * How the providers of a kind are offered: by area, by name, or all at once, for which there are no groups. All
 * providers given are of that kind.
 */
export function groupsOf(
  kind: BillKind | undefined,
  providers: readonly BillProvider[],
): readonly GroupOfProviders[] {
  const { regions = [], provincesCities = [] } = kind ?? {}
  const [first] = regions
  if (!first && provincesCities.length === 0) return []
  const isByName = first?.id === -1 && first.provider !== undefined
  return isByName ? byName(regions, providers) : byArea(regions, provincesCities, providers)
}

function byArea(
  regions: readonly ProviderGroup[],
  provincesCities: readonly ProviderGroup[],
  providers: readonly BillProvider[],
): readonly GroupOfProviders[] {
  const areas = [
    ...regions.map((area) => ({ area, places: 'regions' as const })),
    ...provincesCities.map((area) => ({ area, places: 'provincesCities' as const })),
  ]
  return areas
    .toSorted((one, other) => one.area.position - other.area.position)
    .map(({ area, places }) => ({
      ...area,
      key: `${places} ${area.id}`,
      providers: providers.filter(
        ({ coverage }) => area.id !== undefined && coverage?.[places].includes(area.id),
      ),
    }))
}

/** Those that belong to no group come first, each by itself. */
function byName(
  groups: readonly ProviderGroup[],
  providers: readonly BillProvider[],
): readonly GroupOfProviders[] {
  const isAlone = ({ coverage, group }: BillProvider) =>
    !coverage?.regions.length || (coverage.regions[0] === -1 && group === '')
  return [
    ...providers.filter(isAlone).map((provider) => ({
      key: `provider ${provider.providerId}`,
      name: provider.providerName,
      description: '',
      logoUrl: provider.logoUrl,
      providers: [provider],
    })),
    ...groups.map((group) => ({
      ...group,
      key: `group ${group.provider}`,
      providers: providers.filter((provider) => provider.group === group.provider),
    })),
  ]
}

export function matchingProviders(
  providers: readonly BillProvider[],
  query: string,
): readonly BillProvider[] {
  const wanted = normalizeString(query)
  return providers.filter(({ providerName, description }) =>
    [providerName, description].some((text) => normalizeString(text).includes(wanted)),
  )
}
