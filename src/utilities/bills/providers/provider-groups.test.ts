/*
 * Checks how providers are grouped by area or by name, and how they are searched, on records read
 * from JSON as the server would send them.
 */
import { expect, test } from 'vitest'
import { BillKind, BillProvider } from './bill-providers'
import { groupsOf, matchingProviders } from './provider-groups'

/**
 * The name serves as id too, and fields left out get the defaults of the record.
 */
const provider = (providerName: string, more: object = {}) =>
  BillProvider.read({ providerId: providerName, providerName, ...more })
/**
 * Turns each group into its name and the joined names of its providers; a group without providers
 * gives an empty string.
 */
const offered = (regions: object[], providers: BillProvider[], provincesCities: object[] = []) =>
  groupsOf(BillKind.read({ regions, provincesCities }), providers).map((group) => [
    group.name,
    group.providers.map(({ providerName }) => providerName).join(),
  ])

test('areas stand in their order, each with those who serve it', () => {
  const both = provider('A', { locationCoverage: { regions: [1], provincesCities: [2] } })
  const one = provider('B', { locationCoverage: { regions: [1] } })
  const nowhere = provider('C', { locationCoverage: {} })
  const regions = [{ id: 1, name: 'Hà Nội', position: 2 }]
  // Vinh has the same id as the region Hà Nội, yet must not get its providers, since ids count
  // within their own list. Without a position it sorts before position 1.
  const cities = [
    { id: 2, name: 'Huế', position: 1 },
    { id: 1, name: 'Vinh' },
  ]
  expect(offered(regions, [both, one, nowhere], cities)).toEqual([
    ['Vinh', ''],
    ['Huế', 'A'],
    ['Hà Nội', 'A,B'],
  ])
})

test('providers of no group come before the groups', () => {
  // The region -1 marks providers grouped by name. Having a group of their own keeps these two
  // from standing alone, unlike FPT, which has no coverage.
  const inGroup = { providerGroup: 'vnpt', locationCoverage: { regions: [-1] } }
  const providers = [provider('VNPT Huế', inGroup), provider('FPT'), provider('VNPT Vinh', inGroup)]
  expect(offered([{ id: -1, provider: 'vnpt', name: 'VNPT' }], providers)).toEqual([
    ['FPT', 'FPT'],
    ['VNPT', 'VNPT Huế,VNPT Vinh'],
  ])
  // Without regions and cities there are no groups, even though the providers name one.
  expect(offered([], providers)).toEqual([])
})

test('names and descriptions are found without marks', () => {
  const all = [
    provider('Điện lực Đà Nẵng'),
    provider('EVN', { description: 'Đà Lạt, Đà Nẵng' }),
    provider('C'),
  ]
  // The first matches by name, the second by description, and the spaces around the query don't
  // count.
  expect(matchingProviders(all, ' da nang ').map(({ providerName }) => providerName)).toEqual([
    'Điện lực Đà Nẵng',
    'EVN',
  ])
})
