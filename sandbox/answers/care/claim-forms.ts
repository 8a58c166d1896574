/*
 * Serves the form with which a buyer files a claim: the check of the order, the filing, the upload
 * of evidence and the list of banks. Filing stores its groups in `claimed` under the order's
 * number, and the check reads them from there. A shop's order can thus be claimed once, while a
 * grocery order stays open and shows what was claimed so far. The map lives in memory and starts
 * empty when the module loads.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readList, readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { readBody } from '../../read-body'
import { goods } from '../grocery/goods'

const answer = (data: unknown) =>
  HttpResponse.json({ result: { data, metaData: {} }, status: { code: '200', message: '' } })
/**
 * Sent with HTTP status 200 like an answer; the body's `status.code` makes the difference, and
 * `metaData` can name the claim that stands in the way.
 */
const refusal = (code: string, message: string, metaData: JsonObject = {}) =>
  HttpResponse.json({ result: { data: null, metaData }, status: { code, message } })

/** What has been claimed of each order, as its check tells it. */
const claimed = new Map<string, JsonObject[]>()

const typeOf = (id: number, name: string) => ({ ClaimTypeId: String(id), ClaimTypeName: name })
const exchange = typeOf(2, 'Đổi sản phẩm khác')
const moneyBack = typeOf(5, 'Hoàn lại tiền')
/**
 * Flags and ids go out as text, so `needsPhoto` becomes 'true' or 'false'. The types are the
 * remedies offered for this reason.
 */
const reasonOf = (id: number, name: string, needsPhoto: boolean, ...types: JsonObject[]) => ({
  ReasonId: String(id),
  ReasonName: name,
  RequiredEvidence: String(needsPhoto),
  SubTitle: '',
  ClaimType: types,
})

/**
 * Turns pairs into the `Key` and `Value` objects used for payment methods, accounts and card types
 * alike.
 */
const choices = (...texts: readonly (readonly [key: string, text: string])[]) =>
  texts.map(([Key, Value]) => ({ Key, Value }))

/** Orders with an odd number were paid on delivery: their buyers choose where a refund goes. */
const orderOf = (number: string, isGrocery: boolean) => ({
  OrderNumber: number,
  TotalAmount: '459000',
  BuyerName: 'Nguyễn Thị Mai',
  BuyerPhone: '0901234567',
  StoreId: '5001',
  StoreName: 'Vườn Nhà Mai',
  StationName: 'Trạm Kim Mã',
  StationPhone: '0243123456',
  ShopLevel: '2',
  PaymentType: Number(number) % 2 ? '8' : '1',
  ProductList: goods
    .slice(0, isGrocery ? 5 : 2)
    .map(({ product_id, product_name, final_price, image }, place) => ({
      Id: String(9000 + place),
      ProductId: product_id,
      ProductName: product_name,
      Price: final_price,
      Quantity: String(place + 2),
      ProductImage: image,
      IsComplaint: String(place !== 4),
    })),
})

export default [
  http.get('*/claim/managed-orders/:number/check', ({ request, params }) => {
    const number = readText(params.number)
    // The query decides what kind of order it is, not the number: the same number with type 2 is a
    // grocery order with up to five products, otherwise one with up to two.
    const isGrocery = new URL(request.url).searchParams.get('order_claim_type') === '2'
    const groups = claimed.get(number) ?? []
    // Any stored group blocks a shop's order, even the empty one that filing without `claim_sku`
    // leaves.
    if (!isGrocery && groups.length > 0)
      return refusal('1', 'Đơn hàng đang có khiếu nại', { ClaimId: '8101' })
    return answer({
      order: orderOf(number, isGrocery),
      reason_claimtype: [
        reasonOf(3, 'Sản phẩm bị hư hỏng', true, exchange, moneyBack),
        reasonOf(4, 'Thiếu sản phẩm', false, moneyBack),
        reasonOf(5, 'Giao sai sản phẩm', true, exchange),
      ],
      payment_methods: choices(
        ['1', 'Chuyển khoản ngân hàng'],
        ['2', 'Ví Tirsel'],
        ['3', 'Nạp tiền điện thoại'],
        ['4', 'Thẻ cào điện thoại'],
      ),
      refund_account: choices(['1', '0901234567'], ['2', '0987654321']),
      card_types: choices(['viettel', 'Viettel'], ['mobifone', 'MobiFone'], ['vinaphone', 'VinaPhone']),
      claim_sku: groups,
    })
  }),
  http.post('*/claim/managed-claims-v2', async ({ request }) => {
    const { order_number, claim_sku } = readMap(await readBody(request))
    const number = readText(order_number)
    // A claim without `claim_sku` still has to leave a trace, hence one empty group: after it,
    // `claimed` holds `[{}]` for the order and the next check of a shop's order is refused.
    const groups = claim_sku ? readList(claim_sku).map(readMap) : [{}]
    // Appends to the earlier groups, so a second filing doesn't wipe the first.
    claimed.set(number, [...(claimed.get(number) ?? []), ...groups])
    return answer({
      OrderNumber: number,
      ClaimId: claim_sku ? '8102' : '8101',
      CreatedDate: '2024-06-05T19:30:00',
    })
  }),
  http.post('*/claim/upload-claim-evidence', async ({ request }) => {
    const { files } = readMap(await readBody(request))
    const name = files instanceof File ? files.name : ''
    // The picture is the same whatever was uploaded; the file's name in the query makes the
    // addresses differ.
    return answer({ DisplayOrder: '0', DocumentName: name, DocumentUrl: `${emoji('package')}?${name}` })
  }),
  http.get('*/claim/bank-info', () =>
    answer([
      { Id: '11', Name: 'Ngân hàng TMCP Sông Hồng (SHBank)', Icon: emoji('bank') },
      { Id: '12', Name: 'Ngân hàng Nông Nghiệp Xanh (NXBank)', Icon: emoji('seedling') },
    ]),
  ),
]
