import { type SupplierFee, SupplierFeesData } from '@/common/payment/fees'
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { decimalText } from '@/platform/json/text-form'

interface PartOfLoan {
  providerId: string
  customerId: string
  amount: number
}

/** What a loan's company adds to an amount. It may not tell in time: then the amount counts as it is. */
export async function fetchSupplierFee({ amount, ...loan }: PartOfLoan): Promise<SupplierFee | undefined> {
  const answer = await goodsClient.post(
    'bill/bills/get_supplier_fees',
    { ...loan, amount: decimalText(amount) },
    {
      as: SupplierFeesData,
      timeout: 3000,
      headers: { Authorization: tirselUserTokenForApiDomain(await payingUser()) },
    },
  )
  const fee = answer.ok ? answer.value.response : undefined
  return fee && [fee.amount, fee.totalBillAmount].every((text) => Number(text) > 0) ? fee : undefined
}
