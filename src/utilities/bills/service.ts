import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['thanh-toan-hoa-don', 'thanh-toan-vay-tieu-dung'],
  categoryIds: ['home-bill', 'electric-bill', 'water-bill', 'internet-bill', 'cabletv-bill', 'finance-bill'],
  load: () => import('./bills-service'),
} satisfies ServiceEntry
