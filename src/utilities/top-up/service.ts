import type { CategoryFacts, ServiceEntry } from '../base/frame/services'

const phone = { ordersTab: 'telco', hasBanner: true }
const card: CategoryFacts = { ...phone, hasCode: (metadata) => !!metadata?.cards?.length }

export default {
  paths: ['nap-tien', 'nap-data', 'the-cao', 'the-du-lieu'],
  categories: {
    topup: { ...phone, helpArticle: '115000415434', hasInvoiceHint: true },
    'topup-data': { ...phone, helpArticle: '900001865623' },
    'scratch-card': { ...card, helpArticle: '115000412173', hasInvoiceHint: true },
    'data-card': { ...card, helpArticle: '115002782894' },
  },
  load: () => import('./top-up-service'),
} satisfies ServiceEntry
