import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'

/** Whether an order can only be picked up. */
export const isHideD2D = ({ isPackage = false, deliveryInfo }: CheckoutInfoEntity): boolean =>
  isPackage || !deliveryInfo?.carriers.some(({ isD2d }) => isD2d)
