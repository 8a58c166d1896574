/** What a product card shows. Texts may be missing; prices are numbers written as texts. */
export interface ProductUI {
  image?: string | undefined
  /** A frame drawn over the picture. */
  eventFrame?: string | undefined
  hasVideo?: boolean
  eventBanners?: readonly EventBannerUI[]
  name: string
  /** Marks the name where the shop has no badge. */
  isDevaRore?: boolean
  finalPrice?: string | undefined
  promotionPercent?: string | undefined
  oldPrice?: string | undefined
  bottomBadge?: BottomBadgeUI | undefined
  orderCount?: number | undefined
  /** The sold counter in the server's own words. */
  orderCountText?: string | undefined
  /** Of a limited stock, on pages that show how it sells. */
  remaining?: number | undefined
  stockTotal?: number | undefined
  warehouseCity?: string | undefined
  /** Out of 5. */
  rating?: number | undefined
  shopBadge?: string | undefined
  brandImage?: string | undefined
}

export interface EventBannerUI {
  type?: string | undefined
  image: string
}

/** The promotion below the price. Its colours are hexadecimal. */
export interface BottomBadgeUI {
  type?: string | undefined
  text?: string | undefined
  textColor?: string | undefined
  backgroundColor?: string | undefined
  icon?: string | undefined
}
