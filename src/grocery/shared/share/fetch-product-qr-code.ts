/*
 * Has the server make a QR code for a product and its short link, and gives back the picture's
 * address. The short link must therefore be fetched before this is called.
 */
import { ogStatusClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'

interface ProductQRCode {
  productId: string
  shortLink: string
}

/** The address of a picture with a product's QR code. */
export async function fetchProductQRCode({ productId, shortLink }: ProductQRCode) {
  const answer = await ogStatusClient.post(
    '/config/qr-code',
    { ...getBaseUrlParams(), short_link: shortLink, product_id: productId },
    { base: OGConfig.OG_URL_V2(), as: record({ qrCodeUrl: text('qr_code_url') }) },
  )
  // Still a result and not a bare text, so the caller has to deal with a failure.
  return mapResult(answer, ({ qrCodeUrl }) => qrCodeUrl)
}
