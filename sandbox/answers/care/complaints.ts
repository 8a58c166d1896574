/*
 * Answers requests about claims already filed, from 24 samples that stay in memory. A handler
 * finds a claim by id or order number, and `infoOf` or `detailOf` expands the short record into
 * the long reply at that moment. Accepting, cancelling or adding products changes the record
 * itself, so the next list or detail shows it. Grocery and shop claims share the record but differ
 * in the keys and sections of their replies.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readList, readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { readBody } from '../../read-body'
import { goods } from '../grocery/goods'

const answer = (data: unknown) => HttpResponse.json({ status: '200', message: '', data })
/**
 * Goes out with HTTP status 200, so only the body's `status` tells a refusal from an answer.
 */
const refusal = (message: string) => HttpResponse.json({ status: '400', message, data: null })

/**
 * The little that varies between claims; the rest of a reply is fixed or derived from the id.
 * Handlers change `status`, `shop` and `added` in place.
 */
interface SampleClaim {
  id: number
  /** Claims on the grocery's own orders have no shop. */
  isGrocery: boolean
  /**
   * 11, 12 and 13 count as done, see `isDone`; `labels` has the text for each status in use.
   */
  status: number
  /** How far the shop's answer has come: 5 is an open offer. */
  shop: number
  /** Filed later, with further products. */
  added?: readonly JsonObject[]
}

/**
 * Ids run from 8101 to 8124. Of the 24, the first 20 start open and the last four done.
 */
const first = 8101
/** A pickup station has yet to say whether it is valid. */
const toConfirm = 8105
/** Every third is the grocery's; the first has an open offer. */
const claims: SampleClaim[] = Array.from({ length: 24 }, (_, place) => ({
  id: first + place,
  isGrocery: place % 3 === 1,
  status: place < 20 ? ([5, 2, 9][place % 3] ?? 1) : ([11, 12, 13][place % 3] ?? 11),
  shop: place < 20 ? ([5, 0, 1, 8, 0, 12, 4][place % 7] ?? 1) : 12,
}))

const firstOrder = 1_024_000_000
/**
 * Claim 8101 belongs to order 1024008101. The order handler subtracts `firstOrder` to get the id
 * back, so both have to change together.
 */
const orderNumberOf = ({ id }: SampleClaim) => String(firstOrder + id)
/**
 * Decides the tab a claim is listed in, and whether a grocery claim can be extended or reopened.
 */
const isDone = ({ status }: SampleClaim) => status > 10 && status < 14
const labels: Readonly<Record<number, string>> = {
  2: 'Đã tiếp nhận',
  5: 'Đang thỏa thuận',
  9: 'Đang xử lý',
  11: 'Hoàn tất',
  12: 'Đã hủy',
  13: 'Từ chối',
}

/** What the order of a claim holds. */
const goodsOf = (id: number) =>
  [0, 1, 2].slice(0, 1 + (id % 3)).flatMap((place) => goods[(id + place) % goods.length] ?? [])

/**
 * One to three products, by the remainder of the id: 8103 has one, 8101 two, 8102 three. Their ids
 * are the claim's times ten plus the position, such as 81010 and 81011. The order handler computes
 * `product_id` the same way, which lets a shop claim's products be matched with their pictures
 * there.
 */
const productsOf = ({ id, isGrocery }: SampleClaim): JsonObject[] =>
  goodsOf(id).map(({ product_id, product_name, final_price, image }, place) => ({
    Id: String(id * 10 + place),
    ProductId: product_id,
    ExternalProductId: String(id * 10 + place),
    ProductName: product_name,
    Price: final_price,
    Quantity: String(1 + place),
    // Shops' claims have no pictures: their orders bring them.
    ProductImage: isGrocery ? image : '',
    Description: 'Loại thường',
  }))

/**
 * The products go under `ClaimProducts` as a plain list for the grocery, but under `Products` and
 * wrapped in `ProductList` for a shop. Numbers and flags are sent as text.
 */
const infoOf = (claim: SampleClaim): JsonObject => ({
  ClaimId: String(claim.id),
  ClaimNo: `KN${claim.id}`,
  ClaimStatus: String(claim.status),
  ClaimStatusValue: labels[claim.status],
  ClaimStatusDate: '2024-06-02T14:30:00',
  CreatedDate: '2024-06-01T09:15:00',
  UpdatedDate: '2024-06-03T10:00:00',
  CreatedUser: 'buyer',
  ClaimType: claim.isGrocery ? '7' : '2',
  ClaimTypeValue: 'Trả hàng và hoàn tiền',
  ChannelClaim: claim.isGrocery ? '10' : '1',
  OrderNumber: orderNumberOf(claim),
  TotalPayment: '259000.0',
  StoreId: '5001',
  StoreName: 'Vườn Nhà Mai',
  BuyerName: 'Nguyễn Thị Mai',
  BuyerPhone: '0901234567',
  [claim.isGrocery ? 'ClaimProducts' : 'Products']: claim.isGrocery
    ? productsOf(claim)
    : { ProductList: productsOf(claim) },
  ClaimMessage: isDone(claim) ? 'Grelby đã hoàn <strong>129.000đ</strong> vào ví của bạn.' : '',
  AllowSkuUpdate: String(claim.isGrocery && !isDone(claim)),
  AllowReOpen: String(claim.isGrocery && isDone(claim)),
  ComplaintResults: [
    { ComplaintLabel: 'Kết quả', ComplaintValue: 'Không hỗ trợ', ComplaintValueColor: 'EE2624' },
    { ComplaintLabel: 'Lý do', ComplaintValue: 'Sản phẩm đã được dùng hết', ComplaintValueColor: '' },
  ],
  // Some shops send another product.
  OrderNumberExchange: !claim.isGrocery && claim.id % 2 ? `${orderNumberOf(claim)}1` : '',
  PaymentInfoMess: 'Thẻ **** 1234',
  RefundStatus: 'Đã hoàn tiền',
  RefundTime: '14:30 02/06/2024',
  showConfirm: String(claim.id === toConfirm),
  causeBy: claim.isGrocery ? 'Lỗi nhà cung cấp' : '',
})

const photos = ['tomato', 'leafy-green', 'package'].map((name, place) => ({
  DisplayOrder: String(place + 1),
  DocumentName: `${name}.jpg`,
  DocumentUrl: emoji(name, { width: 640, height: 480, background: '#FEF6F1' }),
}))

/**
 * What may be chosen when products are added to a claim; `groupOf` also takes the reason's name
 * from here.
 */
const furtherReasons = [
  { ReasonId: '3', ReasonName: 'Sản phẩm bị hư hỏng', RequiredEvidence: 'true', ClaimType: [] },
  { ReasonId: '4', ReasonName: 'Thiếu sản phẩm', RequiredEvidence: 'false', ClaimType: [] },
]

/** A group as the buyer sends it, in the form in which claims tell of it. */
function groupOf(
  claim: SampleClaim,
  { ProductList, Reason, ReasonDetail, Evidences }: JsonObject,
): JsonObject {
  // The buyer sends little more than ids, so name, price and picture come from the claim's own
  // products.
  const known = productsOf(claim)
  // Sent fields are spread over the known ones, so the sent quantity wins. A product the claim
  // doesn't have keeps just what was sent. Evidence arrives as `documentUrl` and leaves as
  // `DocumentUrl`.
  return {
    ProductList: readList(ProductList)
      .map(readMap)
      .map((sent) => ({ ...known.find(({ ProductId }) => ProductId === sent.ProductId), ...sent })),
    Reason,
    ReasonValue: furtherReasons.find(({ ReasonId }) => ReasonId === readText(Reason))?.ReasonName,
    ReasonDetail,
    Evidences: readList(Evidences)
      .map(readMap)
      .map(({ documentUrl }) => ({ DocumentUrl: documentUrl })),
  }
}

/**
 * A shop's claim gets `seller_claim_info` and a history, a grocery claim `station_claim_info` and
 * `claim_sku` with the groups added later. The judgement's status follows the claim: '1' while
 * open, '2' when cancelled (12), '3' when otherwise done.
 */
const detailOf = (claim: SampleClaim): JsonObject => ({
  claim_info: infoOf(claim),
  order_detail: {
    OrderNumber: orderNumberOf(claim),
    BuyerName: 'Nguyễn Thị Mai',
    BuyerPhone: '0901234567',
    TotalAmount: '259000',
    ShippingFee: '30000',
    SellerShippingFee: '15000',
    StoreId: '5001',
    StoreName: 'Vườn Nhà Mai',
    // One more of each than is claimed: the rest may be added.
    ProductList: productsOf(claim).map((product) => ({
      ...product,
      Quantity: String(Number(product.Quantity) + 1),
      IsComplaint: 'true',
    })),
    PaymentType: claim.id % 2 ? '19' : '1',
  },
  buyer_claim_info: {
    Status: '1',
    Data: {
      ReasonValue: 'Sản phẩm bị hư hỏng',
      ReasonDetail: 'Hai quả bị dập, một quả đã mốc.',
      ClaimTypeValue: 'Trả hàng và hoàn tiền',
      JudgementMoney: '150000',
      JudgementBy: '1',
      ClaimEvidences: photos,
    },
  },
  ...(!claim.isGrocery && {
    seller_claim_info: {
      Status: String(claim.shop),
      Data: {
        StoreName: 'Vườn Nhà Mai',
        SellerJudgement: 'Hoàn một phần tiền',
        SellerNoteJudgement: 'Shop xin hoàn tiền hai quả bị dập ạ.',
        BuyerRefundAmount: '90000',
        JudgementBy: '2',
        JudgementType: '5',
        JudgementTypeValue: 'Hoàn tiền',
        ExpiredDate: '2024-06-05T10:00:00',
      },
    },
  }),
  ...(claim.isGrocery && {
    station_claim_info: {
      Status: claim.id === toConfirm ? '2' : '3',
      Data: {
        StationJudgement: '2',
        StationJudgementValue: 'Không hợp lệ',
        StationJudgementCodeValue: 'Sản phẩm còn nguyên vẹn khi giao',
      },
    },
  }),
  judgement: {
    Status: isDone(claim) ? (claim.status === 12 ? '2' : '3') : '1',
    Data: {
      ClaimStatusDate: '2024-06-03T10:00:00',
      ClaimTypeValue: 'Hoàn tiền',
      JudgementTypeValue: 'Hoàn tiền một phần',
      JudgementByValue: 'Ví Tirsel',
      BuyerRefundAmount: '129000',
      CompensationAmount: claim.isGrocery ? '20000' : '0',
      JudgementType: '5',
    },
  },
  claim_sku: claim.isGrocery
    ? {
        Data: [
          {
            ProductList: productsOf(claim),
            Reason: '3',
            ReasonValue: 'Sản phẩm bị hư hỏng',
            ReasonDetail: 'Hai quả bị dập, một quả đã mốc.',
            Evidences: photos,
          },
          ...(claim.added ?? []),
        ],
      }
    : {},
  reasons: [
    { Key: '1', Value: 'Sản phẩm không có lỗi' },
    { Key: '2', Value: 'Sản phẩm đã được dùng hết' },
  ],
  reason_claim_type: furtherReasons,
  histories: claim.isGrocery ? [] : historyOf(claim),
  popup_action: '1',
})

/**
 * Newest first: the shop's reply of 2 June stands before the buyer's complaint of 1 June.
 */
const historyOf = ({ id }: SampleClaim): JsonObject[] => [
  {
    JudgementFrom: '1',
    StoreName: 'Vườn Nhà Mai',
    Createtime: '2024-06-02 14:30:00',
    JudgementInfos: [
      { Title: 'Phương án', Value: 'Hoàn một phần tiền' },
      { Title: 'Content', Value: `Shop trả lời khiếu nại KN${id}.` },
    ],
  },
  {
    JudgementFrom: '2',
    BuyerName: 'Nguyễn Thị Mai',
    Createtime: '2024-06-01 09:15:00',
    JudgementInfos: [{ Title: 'Content', Value: 'Hai quả bị dập, một quả đã mốc.' }],
  },
]

/**
 * Takes the id as text from a path or as a value from a body. Whatever isn't a number becomes NaN,
 * which equals no id, so the result is undefined.
 */
const claimOf = (id: unknown) => claims.find((claim) => claim.id === Number(id))

const pageSize = 10

/**
 * These handlers share `claims`. Filing a new claim is answered in `claim-forms.ts`, which keeps
 * its own record, so it adds nothing to this list.
 */
export default [
  http.get('*/claim/managed-claims-v2', ({ request }) => {
    const { searchParams } = new URL(request.url)
    // Sorted anew on each request, because a cancelled claim moves from open to done: 20 and 4
    // become 19 and 5.
    const [done, open] = [claims.filter(isDone), claims.filter((claim) => !isDone(claim))]
    const tab = searchParams.get('tab') === 'complete' ? done : open
    // Pages count from 1: page 2 starts at 10 and shows the open claims 11 to 20. Without a page
    // the start is -10 and the list comes out empty.
    const start = (Number(searchParams.get('page')) - 1) * pageSize
    return answer({
      ClaimData: tab.slice(start, start + pageSize).map(infoOf),
      ProcessCount: String(open.length),
      CompleteCount: String(done.length),
      TotalPage: String(Math.ceil(tab.length / pageSize)),
    })
  }),
  http.get('*/claim/managed-claims-v3/:id', ({ request, params }) => {
    const order = new URL(request.url).searchParams.get('orderNumber')
    // Claims that orders of the sandbox tell of look like the grocery's first.
    const claim = order
      ? claims.find((claim) => orderNumberOf(claim) === order)
      : (claimOf(params.id) ?? claims[1])
    // Only an order number that fits no claim leads here to a refusal, since an unknown id falls
    // back to the second sample, 8102.
    return claim ? answer(detailOf(claim)) : refusal('Không tìm thấy khiếu nại.')
  }),
  http.get('*/claim/judgement-history/:id', ({ params }) => {
    const claim = claimOf(params.id)
    // This reply wraps its data in `result`, unlike `answer`, and an unknown claim has an empty
    // history instead of a refusal.
    return HttpResponse.json({
      result: { data: claim ? historyOf(claim) : [], metaData: {} },
      status: { code: '200', message: '' },
    })
  }),
  http.post('*/claim/managed-claims/:id/:answer', ({ params }) => {
    const claim = claimOf(params.id)
    if (!claim) return refusal('Không tìm thấy khiếu nại.')
    const isAccepted = params.answer === 'accept'
    // An open offer (5) turns into 4 when accepted and 6 when not, and 8 into 9 or 10. Status 9
    // keeps the claim among the open ones.
    Object.assign(claim, { status: 9, shop: { 5: isAccepted ? 4 : 6, 8: isAccepted ? 9 : 10 }[claim.shop] })
    return answer(infoOf(claim))
  }),
  http.delete('*/claim/managed-claims/:id', ({ params }) => {
    const claim = claimOf(params.id)
    if (!claim) return refusal('Không tìm thấy khiếu nại.')
    // The claim isn't removed: as cancelled it stays in the list, under the done ones, and can
    // still be opened.
    claim.status = 12
    return answer({ ClaimId: String(claim.id), ClaimStatus: '12' })
  }),
  http.post('*/claim/managed-claims-update-sku', async ({ request }) => {
    const { claim_id, claim_sku } = readMap(await readBody(request))
    const claim = claimOf(claim_id)
    if (!claim) return refusal('Không tìm thấy khiếu nại.')
    // Expanded before it is stored, so `detailOf` can append the groups as they are.
    const added = readList(claim_sku).map((group) => groupOf(claim, readMap(group)))
    // Keeps groups from earlier requests; the first time there are none yet.
    claim.added = [...(claim.added ?? []), ...added]
    return answer({ ClaimId: String(claim.id) })
  }),
  http.post('*/claim/confirm-claim', () => answer({ ClaimId: String(toConfirm) })),
  http.get('*/order/v2/shipment/detail/:number', () => answer({})),
  http.get('*/api/order/:number', ({ params }) =>
    answer({
      Order_id: `9${params.number}`,
      Increment_id: params.number,
      Qelt_id: '700100',
      Merchant: { Merchant_id: '5001' },
      Item: goodsOf(Number(params.number) - firstOrder).map(({ image }, place) => ({
        product_id: (Number(params.number) - firstOrder) * 10 + place,
        image_url: image,
        product_options: { InfoBuyRequest: { Options: { size: ['M'] } } },
        is_combo_discount: 'false',
        combo_parent_product_id: '0',
      })),
    }),
  ),
]
