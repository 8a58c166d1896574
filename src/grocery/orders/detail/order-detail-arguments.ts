import type { JsonObject } from '@/platform/json/json-object'
import { readBool, readText } from '@/platform/json/readers'

export interface OrderDetailArguments {
  orderNumber: string
  /** Going back leads to the grocery's home. */
  backToHome?: boolean
  /** The page opens at what it says about a claim. */
  isViewClaimInfo?: boolean
}

export const OrderDetailArguments = {
  read: ({ order_number, back_to_home, is_view_claim_info }: JsonObject): OrderDetailArguments => ({
    orderNumber: readText(order_number),
    backToHome: back_to_home === 'true',
    isViewClaimInfo: readBool(is_view_claim_info),
  }),
}
