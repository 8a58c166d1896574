/*
 * Orders whose facts are known to the history itself.
 */

export const isCard = (category: string): boolean =>
  ['scratch-card', 'data-card', 'game-card'].includes(category)

export const isTopUp = (category: string): boolean => ['topup', 'topup-data'].includes(category)

export const isBill = (category: string): boolean =>
  ['home-bill', 'internet-bill', 'electric-bill', 'water-bill', 'finance-bill', 'cabletv-bill'].includes(
    category,
  )
