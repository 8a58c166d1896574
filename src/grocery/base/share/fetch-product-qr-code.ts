/*
 * Asks the service for the picture of a product's QR code, naming the product, its short link and
 * the parameters of the chosen station.
 */
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { getBaseUrlParams } from '../core/chosen-station'
import { groceryAddresses } from '../core/grocery-addresses'
import { groceryStatusClient } from '../core/grocery-client'

interface ProductQRCode {
  productId: string
  shortLink: string
}

/** The address of a picture with a product's QR code. */
export async function fetchProductQRCode({ productId, shortLink }: ProductQRCode) {
  const answer = await groceryStatusClient.post(
    '/config/qr-code',
    { ...getBaseUrlParams(), short_link: shortLink, product_id: productId },
    { base: groceryAddresses.OG_URL_V2(), as: record({ qrCodeUrl: text('qr_code_url') }) },
  )
  // The caller gets a Result with the bare address in place of the record, so a failure is still
  // theirs to handle.
  return mapResult(answer, ({ qrCodeUrl }) => qrCodeUrl)
}
