import { Domain } from '@/common/services/domain'
import { formFields } from '@/common/services/shell-client'
import { parseAddress } from '@/platform/navigation/address'
import type { Sale } from '../base/products/sale-api'

/** Where in a sale an address leads, and what it wants at the top there. All are texts, empty when absent. */
export interface SaleLink {
  slotId: string
  categoryId: string
  trackId: string
  /** Ids of deals, with commas between them. */
  fromItem: string
}

export const noLink: SaleLink = { slotId: '', categoryId: '', trackId: '', fromItem: '' }

export function readSaleLink(address: string): SaleLink {
  const read = reader(address)
  return {
    slotId: read('slotid'),
    categoryId: read('category_group_id'),
    trackId: read('trackid'),
    fromItem: read('fromitem'),
  }
}

/** A sale's page on the web, for links that come back to a place in it. */
export function saleAddress(sale: Sale, link: Partial<SaleLink>): string {
  const { slotId, categoryId, trackId, fromItem } = link
  const values = { slotId, category_group_id: categoryId, trackid: trackId, fromItem }
  const query = formFields(Object.fromEntries(Object.entries(values).filter(([, value]) => value)))
  return `${Domain.WEB_URL()}${paths[sale]}?${query}`
}

const paths = { flash: 'flash-sale', daily: 'su-kien/deal-soc-moi-ngay' }

/** What analytics hear of how the buyer came to a sale. */
export function sourceOf(address: string) {
  const read = reader(address)
  return {
    source_page_id: read('source_page_id'),
    source_pagetab_id: read('category_id') || read('source_pagetab_id') || '0',
    source_block_id: read('source_block_id'),
    slot_id: read('slotid'),
    category_group_id: read('category_group_id'),
  }
}

/** Links write the names in any case, and "null" for what they lack. */
function reader(address: string) {
  const values = new Map<string, string>()
  for (const [name, value] of parseAddress(address)?.searchParams ?? [])
    if (value !== '' && value !== 'null') values.set(name.toLowerCase(), value)
  return (name: string) => values.get(name) ?? ''
}
