/*
 * Links for the `claim` route. By their labels, the number after `dang-xu-ly` is a claim's and the
 * one after `gui-yeu-cau` an order's; the claim looked up by its order has that number in the
 * query instead.
 */
import type { KnownLinks } from '../known-links'

const site = 'https://zorvo.example/tra-hang-hoan-tien'

export default {
  route: 'claim',
  links: {
    Claims: `${site}/danh-sach`,
    'A shop’s offer': `${site}/dang-xu-ly/8101`,
    'A claim by its order': `${site}/dang-xu-ly/1?order_number=1024008104`,
    'A grocery claim': `${site}/dang-xu-ly/8102`,
    'A grocery claim to confirm': `${site}/dang-xu-ly/8105`,
    'A grocery claim turned down': `${site}/dang-xu-ly/8123`,
    'Claim on a marketplace order': `${site}/gui-yeu-cau/1024000001`,
    'Claim on a grocery order': `${site}/gui-yeu-cau/240601001?order_type=og`,
  },
} satisfies KnownLinks
