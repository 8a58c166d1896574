import { Domain } from '@/common/services/domain'
import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { createClient, type Refusal } from '@/platform/http/client'
import { maybe, one, or, strict, text } from '@/platform/json/fields'
import { readMap, readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { fail, ok } from '@/platform/result/result'

/** A product of the sale. */
export const FlashSaleItem = record({
  productId: strict.int('product_id'),
  /** By which the page knows it, too. */
  productCode: strict.text('product_code'),
  /** The mobile operator. */
  provider: or(strict.text(), ''),
  image: maybe.text(),
  originalPrice: strict.int('original_price'),
  flashSalePrice: strict.int('flash_sale_price'),
  quantity: or(strict.int(), 0),
  soldQuantity: or(strict.int('sold_quantity'), 0),
})
export type FlashSaleItem = Of<typeof FlashSaleItem>

/** What comes without a price can't be had either. */
export const isSoldOut = ({
  originalPrice,
  flashSalePrice,
  quantity,
  soldQuantity,
}: FlashSaleItem): boolean => !originalPrice || flashSalePrice === undefined || soldQuantity >= quantity

/** Colours are hexadecimal digits without "#". */
const Layout = record({
  title: maybe.text(),
  titleImage: maybe.text('title_image'),
  titleColor: maybe.text('title_color'),
  bgImage: maybe.text('bg_image'),
  /** One colour, or those of a gradient with commas between them. */
  bgColor: maybe.text('bg_color'),
  clockColor: maybe.text('clock_color'),
})
export type FlashSaleLayout = Of<typeof Layout>

/** The sale that is on. */
export const FlashSale = record({
  layout: strict.one(Layout),
  /** In seconds. */
  remainTime: maybe.int('remain_time'),
  isDisplayed: or(maybe.bool('is_display_flash_sale'), true),
  productList: or(strict.rows(FlashSaleItem, 'product_list'), []),
})
export type FlashSale = Of<typeof FlashSale>

export const getFlashSale = (category: string) =>
  promotions.get('api/v1/promotions/flashsale', { query: { category }, as: FlashSale })

const Verdict = record({ message: text('error_message'), isAvailable: or(maybe.bool('is_available'), true) })

/** Why the buyer can't have a product at the sale's price any more. As long as nobody knows, they can. */
export async function refusalOf(productAliasId: number): Promise<string | undefined> {
  const { accessToken, qeltId } = session.user.state ?? {}
  const answer = await purchases.post(
    'api/v1/promotions/flashsale/validate-buying',
    { customer_id: qeltId, is_buying_fs_product: true, product_alias_id: productAliasId },
    {
      as: record({ data: one(record({ verdict: one(Verdict, 'flash_sale_error') })) }),
      headers: { Authorization: accessToken },
    },
  )
  const { message = '', isAvailable = true } = answer.ok ? answer.value.data.verdict : {}
  return isAvailable ? undefined : message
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
