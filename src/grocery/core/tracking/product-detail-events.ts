import { finalPriceToDisplayAtQuantity } from '@/grocery/product/product-display'
import type { TrackingInternalEntity } from '@/grocery/product/tracking-internal-entity'
