import { expect, test } from 'vitest'
import { bool, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { Claim, productsOf } from './claim'
import { ClaimDetail, kindOf } from './claim-detail'
import { claimFields } from './claim-fields'
import { ClaimGroup, writeClaimGroup } from './claim-group'

test('each app has its own keys', () => {
  const answer = { ClaimNo: 'KN1', claimNo: 'KN2', showConfirm: 'true' }
  const read = (app: 'buyer' | 'station') =>
    record({ ...claimFields({ number: text('claimNo') }, app), showConfirm: bool() }).read(answer)
  expect(read('buyer')).toEqual({ number: 'KN1', showConfirm: true })
  expect(read('station')).toEqual({ number: 'KN2', showConfirm: true })
})

test('a claim is read from what the service writes for it', () => {
  const claim = Claim.read({
    ClaimId: '25',
    TotalPayment: '150000.5',
    CreatedDate: '01/05/2023',
    orderInfo: {},
    Products: { ListProduct: [{ ProductName: 'Táo', Quantity: '2' }] },
  })
  expect(claim).toMatchObject({ id: 25, total: 150001, createdAt: undefined, order: undefined })
  expect(productsOf(claim.shopProducts)).toMatchObject([{ name: 'Táo', quantity: 2 }])
  expect(kindOf(ClaimDetail.read({ buyer_claim_info: { Data: { ClaimType: '8' } } }))).toBe('sự cố')
})

test('a group is sent under keys of its own', () => {
  const { products, evidences } = ClaimGroup.read({
    ProductList: [
      { ProductId: 'P1', Quantity: '5' },
      { Id: '7', ProductId: 'P2', Quantity: '1' },
    ],
    Evidences: [{ DocumentUrl: 'https://files.example/1.jpg', DisplayOrder: '2' }],
  })
  expect(writeClaimGroup({ products, evidences, reasonId: 12, detail: 'Dập' })).toEqual({
    ProductList: [
      { ProductId: 'P1', Quantity: 5 },
      { ProductId: 'P2', Quantity: 1, Id: '7' },
    ],
    Reason: 12,
    ReasonDetail: 'Dập',
    Evidences: [{ displayOrder: 2, documentName: '', documentUrl: 'https://files.example/1.jpg' }],
  })
})
