/** The tab of the utilities' home and order history that shows a service category. */
export function categoryIdToTabId(categoryId?: string | null) {
  switch (categoryId) {
    case 'topup':
    case 'topup-data':
    case 'scratch-card':
    case 'data-card':
      return 'telco'
    case 'home-bill':
    case 'electric-bill':
    case 'internet-bill':
    case 'water-bill':
      return 'billing'
    case 'air-ticket':
    case 'air-ticket-intl':
      return 'flight'
    case 'bus-ticket':
      return 'bus'
    case 'cinema':
    case 'game-card':
      return 'entertainment'
    case 'train':
    case 'gas':
    case 'water-online':
      return categoryId
    default:
      return 'other'
  }
}
