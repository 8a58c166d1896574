/*
 * Checks the rules for draft groups on products and reasons read from data in the service's form:
 * what is still open in an order, and when a group may be sent.
 */
import { expect, test } from 'vitest'
import { ClaimGroup, ClaimProduct, ClaimReason } from '../../base/claim-group'
import { faultsOf, isComplete, newGroup, openProducts, problemOf, reasonsFor } from './draft-groups'

const productOf = (Id: string, ProductId: string, Quantity: number) =>
  ClaimProduct.read({ Id, ProductId, Quantity })

test('what has been claimed is no longer open, whichever of its lines holds it', () => {
  // Two apples are claimed in all. The first line has 2 and is used up, so it goes; the second
  // keeps its 1. Of 5 pears 2 are claimed, which leaves 3.
  const products = [productOf('1', 'apple', 2), productOf('2', 'apple', 1), productOf('3', 'pear', 5)]
  const claimed = ClaimGroup.read({
    ProductList: [
      { ProductId: 'apple', Quantity: 1 },
      { ProductId: 'apple', Quantity: 1 },
      { ProductId: 'pear', Quantity: 2 },
    ],
  })
  expect(openProducts(products, [claimed]).map(({ id, quantity }) => [id, quantity])).toEqual([
    ['2', 1],
    ['3', 3],
  ])
})

test('a group is complete with a reason of its own, products in a possible quantity and the photos it needs', () => {
  const [damaged, missing] = [
    ClaimReason.read({ ReasonId: 1, RequiredEvidence: true }),
    ClaimReason.read({ ReasonId: 2 }),
  ]
  const apple = productOf('1', 'apple', 3)
  // With two products nothing is chosen beforehand; with a single one, its full quantity of 3 is.
  const empty = newGroup([apple, productOf('2', 'pear', 1)])
  const only = newGroup([apple])
  expect([...only.claimed]).toEqual([[apple, 3]])
  expect(faultsOf(empty)).toMatchObject({
    reason: 'Bạn chưa chọn lý do khiếu nại.',
    products: 'Bạn chưa thêm sản phẩm cần khiếu nại.',
    photos: undefined,
  })
  expect(faultsOf({ ...only, reason: damaged }).photos).toBe('Bạn chưa thêm hình ảnh khiếu nại.')
  // This reason needs no photo, so the quantity alone decides: 0 is too few, 1 and 3 are the
  // limits, and 4 is more than was bought.
  const withQuantity = (quantity: number) =>
    isComplete({ ...only, reason: missing, claimed: new Map([[apple, quantity]]) })
  expect([0, 1, 3, 4].map(withQuantity)).toEqual([false, true, true, false])

  const groups = [{ ...only, reason: damaged }, empty]
  // The first reason is used by the other group, so just the second is left for this one.
  expect(reasonsFor(empty, groups, [damaged, missing])).toEqual([missing])
  expect(problemOf([])).toBe('Phải có it nhất 1 lý do khiếu nại.')
})
