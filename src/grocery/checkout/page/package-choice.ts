import type { GetCheckoutInfoParams } from '@/grocery/base/orders/checkout-request'
import type { CheckoutArguments } from './checkout-arguments'

/** Which saving package is bought, and on which days it comes. */
export type PackageChoice = NonNullable<GetCheckoutInfoParams['reqPackage']>

/** What the page was opened with, or what the buyer has chosen since, in place of the former choice. */
export const packageChoice = (
  { packageId, leadTimeList, packageType }: PackageArguments,
  former: PackageChoice = { packageId: '', reqLeadTimeList: [], packageType: 1 },
): PackageChoice => ({
  packageId: packageId ?? former.packageId,
  reqLeadTimeList: leadTimeList ?? former.reqLeadTimeList,
  packageType: packageType ?? former.packageType,
})

export type PackageArguments = Pick<CheckoutArguments, 'packageId' | 'leadTimeList' | 'packageType'>
