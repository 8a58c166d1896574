/*
 * Leads a brand link to that brand's page, or to the brand list of its category if it names no
 * brand.
 */
import { type EventAddresses, pageAt } from '../base/event-addresses'
import { readBrandLink } from './read-brand-link'

export default {
  'thuong-hieu': ({ url }) => {
    const { brandKey, categoryId } = readBrandLink(url)
    return brandKey ? pageAt('brandHome', { brandKey }) : pageAt('brands', { categoryId })
  },
} satisfies EventAddresses
