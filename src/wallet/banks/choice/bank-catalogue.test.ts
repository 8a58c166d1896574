import { expect, test } from 'vitest'
import { popularBanks, searchBanks } from './bank-catalogue'

const bank = (id: number, place?: number) => ({
  id,
  name: `Bank ${id}`,
  ...(place !== undefined && { isPopular: 1, place }),
})
const names = (all: readonly { name?: string }[]) => all.map(({ name }) => name)

test('international cards follow a few popular banks, and stand among many', () => {
  expect(names(popularBanks([bank(1, 5), bank(2), bank(3, 2)]))).toEqual([
    ...['Bank 3', 'Bank 1'],
    ...['Visa', 'JCB', 'Master'],
  ])
  const many = [1, 2, 3, 4, 5, 6].map((id) => bank(id, id))
  expect(names(popularBanks(many))).toEqual([
    ...['Bank 1', 'Bank 2', 'Bank 3', 'Visa', 'Bank 4', 'Master', 'Bank 5', 'JCB', 'Bank 6'],
  ])
})

test('banks are found by name and keywords, whatever the blanks and capitals', () => {
  const all = [bank(1), { id: 2, name: 'ACB', keywords: 'a chau' }]
  expect(names(searchBanks(all, 'BANK1'))).toEqual(['Bank 1'])
  expect(names(searchBanks(all, 'AChau'))).toEqual(['ACB'])
  expect(searchBanks(all, '')).toHaveLength(5)
})
