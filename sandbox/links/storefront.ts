/*
 * Links for the `shop-tavix` route: the bare address, and `nganh-hang` with a category that exists
 * and one that doesn't.
 */
import type { KnownLinks } from '../known-links'

const shops = 'https://zorvo.example/shop-tavix'

export default {
  route: 'shop-tavix',
  links: {
    'Shops near the phone': shops,
    'One of their categories': `${shops}?nganh-hang=20`,
    'A category that there is none of': `${shops}?nganh-hang=khong-co`,
  },
} satisfies KnownLinks
