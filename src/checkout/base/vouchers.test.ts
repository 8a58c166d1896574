import { expect, test } from 'vitest'
import { VoucherInfo, vouchersInUse } from './vouchers'

const voucher = (voucher_code: string, voucher_type?: string) => ({ voucher_code, voucher_type })
const wallet = [
  voucher('A', 'shipping'),
  voucher('B'),
  voucher('B', 'cashback_zorvo'),
  voucher('C', 'voucher_shop'),
]

test.each([
  [
    'accepted ones are in use, the first of their code',
    { promotion_voucher: { voucher_code: 'B', voucher_value: 9 } },
    [1],
  ],
  ['refused ones aren’t', { promotion_voucher: { voucher_code: 'B', voucher_value: 0 } }, []],
  ['each is looked for among its kind', { shipping_voucher: { voucher_code: 'B', voucher_value: 9 } }, []],
  ['a shop’s among all', { shop_voucher: { voucher_code: 'A', voucher_value: 9 } }, [0]],
])('%s', (_, chosen, places) => {
  const info = VoucherInfo.read({ voucher_wallet_list: wallet, shop_voucher_unavailable: null, ...chosen })
  expect([...vouchersInUse(info)].map((used) => info.wallet.indexOf(used))).toEqual(places)
})
