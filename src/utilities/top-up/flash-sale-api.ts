import { Domain } from '@/common/services/domain'
import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { createClient, type Refusal } from '@/platform/http/client'
import { required } from '@/platform/json/field-kinds'
import { or, strict } from '@/platform/json/fields'
import { readMap, readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, ok } from '@/platform/result/result'

/** A product of the sale. */
export const FlashSaleItem = record({
  productId: strict.int('product_id'),
  /** By which the page knows it, too. */
  productCode: strict.text('product_code'),
  category: strict.text(),
  /** The mobile operator. */
  provider: or(strict.text(), ''),
  image: strict.text(),
  originalPrice: strict.int('original_price'),
  flashSalePrice: strict.int('flash_sale_price'),
  quantity: or(strict.int(), 0),
  soldQuantity: or(strict.int('sold_quantity'), 0),
})
export type FlashSaleItem = Of<typeof FlashSaleItem>

/** Colours are hexadecimal digits without "#". */
const Layout = record({
  title: strict.text(),
  titleImage: strict.text('title_image'),
  titleColor: strict.text('title_color'),
  bgImage: strict.text('bg_image'),
  /** One colour, or those of a gradient with commas between them. */
  bgColor: strict.text('bg_color'),
  clockColor: strict.text('clock_color'),
})
export type FlashSaleLayout = Of<typeof Layout>

/** The sale that is on. */
export const FlashSale = record({
  slotId: strict.text('slot_id'),
  layout: strict.one(Layout),
  startTime: strict.int('start_time'),
  endTime: strict.int('end_time'),
  /** In seconds. */
  remainTime: strict.int('remain_time'),
  isDisplayed: or(strict.bool('is_display_flash_sale'), true),
  productList: or(strict.list(FlashSaleItem, 'product_list'), []),
})
export type FlashSale = Of<typeof FlashSale>

export const getFlashSale = (category: string) =>
  promotions.get('api/v1/promotions/flashsale', { query: { category }, as: FlashSale })

const Purchase = record({
  flashSalePrice: strict.int('flash_sale_price'),
  campaignCode: strict.text('fs_campaign_code'),
  isInFlashSale: strict.bool('is_in_flash_sale'),
  originalPrice: strict.int('original_price'),
  productAliasId: strict.int('product_alias_id'),
  productCode: strict.text('product_code'),
  error: required(
    strict.one(
      record({
        message: strict.text('error_message'),
        isAvailable: required(strict.bool('is_available')),
      }),
      'flash_sale_error',
    ),
  ),
})

/** Whether the buyer may still have a product at the sale's price, and if not, why. */
export async function validateBuyingFlashSale(productAliasId: number) {
  const { accessToken, qeltId } = session.user.state ?? {}
  const answer = await purchases.post(
    'api/v1/promotions/flashsale/validate-buying',
    { customer_id: qeltId, is_buying_fs_product: true, product_alias_id: productAliasId },
    { as: record({ data: required(strict.one(Purchase)) }), headers: { Authorization: accessToken } },
  )
  return mapResult(answer, ({ data: { error, ...purchase } }) => ({
    ...purchase,
    isAvailable: error.isAvailable,
    errorMessage: error.isAvailable ? '' : (error.message ?? ''),
  }))
}

const settings = { base: Domain.GENERAL_SERVICE_URL, around: whileBuyerStays }

const promotions = createClient<Refusal>({
  ...settings,
  open(answer) {
    const { status, message, data } = readMap(answer)
    if (status === 1) return ok(readMap(data))
    return fail({ kind: 'refused', code: '', message: readText(message), answer })
  },
})

// It tells of a refusal inside its data only.
const purchases = createClient(settings)
