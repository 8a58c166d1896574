import type { ReactNode } from 'react'

/** What a product card shows. Prices are money texts: "25.000đ". */
export interface ZVDSProductCardData {
  image: string
  name: string
  finalPrice: string
  price: string
  /** The discount as a whole number: "15". */
  percent: string
  minorInfo?: string
  /** A badge before the name. */
  badgeImage?: string | undefined
  promotion?: ReactNode
  /** How much has been sold. */
  progress?: ReactNode
  action?: ReactNode
  hasVideo?: boolean
  outOfStock?: boolean
}

/** Which optional rows a card has. */
export interface LayoutProductCardGallery {
  hasPromotion1?: boolean
  hasPromotion2?: boolean
  hasPriceOld?: boolean
  hasMinorInfo?: boolean
  hasAction?: boolean
  /** 36 for two lines; 18 where the name fits on one. */
  nameHeight?: number
}

/** The height of a card in a grid of that width, known before the card exists; without a width, of a card in a list. */
export function getHeight(layout: LayoutProductCardGallery, width = 0): number {
  const { hasPromotion1, hasPromotion2, hasPriceOld, hasMinorInfo, hasAction, nameHeight = 36 } = layout
  const isGrid = width > 0
  const top = isGrid ? width + (hasPromotion1 ? 8 + 24 + 4 : 8) : 8 + (hasPromotion1 ? 24 + 8 : 0)
  const rows =
    (hasPromotion2 ? 20 + 4 : 0) +
    nameHeight +
    (4 + 22) +
    (hasPriceOld ? 12 : 0) +
    (hasMinorInfo ? 4 + 12 : 0) +
    (hasAction ? 4 + 32 : 0)
  const height = top + rows + 8
  return isGrid ? height : Math.max(height, 136)
}
