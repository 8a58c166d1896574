/*
 * Registers the bill pages under two paths and gives each category its title and orders tab; the
 * pages' own code is imported when load is called.
 */
import type { ServiceEntry } from '../base/frame/services'

/**
 * Spread first in each category, so a key written after it wins: 'cabletv-bill' ends up with
 * ordersTab 'other', not 'billing'.
 */
const bill = { ordersTab: 'billing', hasBanner: false, helpArticle: '360036557593' }

export default {
  paths: ['thanh-toan-hoa-don', 'thanh-toan-vay-tieu-dung'],
  categories: {
    'home-bill': { ...bill, title: 'Thanh toán hóa đơn' },
    'electric-bill': { ...bill, title: 'Hóa đơn điện' },
    'water-bill': { ...bill, title: 'Hóa đơn nước' },
    'internet-bill': { ...bill, title: 'Hóa đơn Internet' },
    'cabletv-bill': { ...bill, ordersTab: 'other', title: 'Hoá đơn truyền hình' },
    'finance-bill': { ...bill, ordersTab: 'other', title: 'Thanh toán vay tiêu dùng' },
  },
  hasWhiteBar: true,
  load: () => import('./bills-service'),
} satisfies ServiceEntry
