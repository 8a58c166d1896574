import type { FinalUser } from '@/common/session/final-user'

/** Whether a link to bills shows those that the buyer has paid before, instead of the kind's form. */
export function opensSavedBills(
  { searchParams }: URL,
  kind: string,
  { userStatus, wallet }: FinalUser,
): boolean {
  if (searchParams.get('direction') === 'to-bill-detail') return false
  if (kind === 'home-bill') return true
  // The link knows the bill already.
  if (searchParams.get('mkh') || userStatus !== 'Linked') return false
  const { statistics } = wallet ?? {}
  const orders = new Map([
    ['water-bill', statistics?.totalWaterBillOrder],
    ['electric-bill', statistics?.totalElectricBillOrder],
    ['internet-bill', statistics?.totalInternetBillOrder],
    ['finance-bill', statistics?.totalFinanceBillOrder],
  ])
  return (orders.get(kind) ?? 0) > 0
}
