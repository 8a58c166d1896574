/*
 * Checks readOldSaleLink against a table of links, each with the address and special status
 * expected of it.
 */
import { expect, test } from 'vitest'
import { readOldSaleLink } from './old-sale-link'

const site = 'https://zorvo.example/'
const sale = `${site}su-kien/deal-soc-moi-ngay`

test.each<[url: string, address: string | undefined, status?: 2 | '4']>([
  ['', undefined],
  [`${site}su-kien/MALL`, undefined, 2],
  [`${site}su-kien/mall?special_status=4`, undefined, '4'],
  [`${sale}?Mall=1&slotId=5&special_status=4`, undefined, 2],
  [`zorvo://open?target_url=${encodeURIComponent(`${sale}?mall=1`)}`, `${sale}?mall=1`, 2],
  [`${site}?al_applink_data=${encodeURIComponent(JSON.stringify({ target_url: sale }))}`, sale],
  [`${sale}?al_applink_data=%7Bbroken`, undefined],
])('%s', (url, address = url, status) => {
  // A row without an address expects its link back unchanged, capitals included. The number 2
  // stands for the mall; a '4' stays text, as the query gave it.
  const parameters = status ? { special_status: status } : {}
  expect(readOldSaleLink(url)).toEqual({ address, isMall: status === 2, parameters })
})
