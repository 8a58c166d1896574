/*
 * Plays a bill payment service: the lists of services and providers, the bills of a customer code,
 * the fees and the saved bills. A query first looks at the ending of the code, then finds the
 * provider and computes the bills, mostly from the code's last digit. The saved bills are the only
 * data that change, and a removal lasts until the module is loaded anew. The exported function
 * finds the provider in the same way to describe an order.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readMap, readReal, readText } from '@/platform/json/readers'
import { icon } from '../../pictures'

/** The e-wallet has bills of its own, elsewhere. */
const service = 'https://digital.*/bill'

/**
 * Both answers go out with HTTP status 200; the status inside error tells them apart, 1 for
 * success and 0 for a refusal.
 */
const good = (data: unknown) => HttpResponse.json({ error: { status: 1, message: 'Successful' }, data })
const refused = (message: string) => HttpResponse.json({ error: { status: 0, message } })

const kind = (cateName: string, catDescription: string, picture: string, more: JsonObject = {}) => ({
  cateName,
  catDescription,
  icon: icon(picture, { color: '#0F62FE', width: 48 }),
  ...more,
})

const area = (id: number, name: string, position: number) => ({
  ...{ id, name, position },
  logoUrl: icon('map-pin', { color: '#0F62FE', width: 96 }),
})

/**
 * The coverage lists of the providers refer to the ids given here: 1, 2 and -1 are regions, while
 * 48 belongs to provincesCities.
 */
const kinds = [
  kind('electric-bill', 'Điện', 'lightning'),
  kind('water-bill', 'Nước', 'drop', {
    regions: [area(1, 'Hà Nội', 1), area(2, 'TP. Hồ Chí Minh', 2)],
    provincesCities: [area(48, 'Đà Nẵng', 3)],
  }),
  kind('internet-bill', 'Internet', 'globe', {
    regions: [
      { id: -1, provider: 'vnpt', name: 'VNPT', description: 'Theo tỉnh, thành phố', logoUrl: logo('globe') },
    ],
  }),
  kind('cabletv-bill', 'Truyền hình', 'television'),
  kind('finance-bill', 'Vay tiêu dùng', 'hand-coins'),
]

/**
 * This must stay a function declaration: the kinds above call it while the module loads, when a
 * constant declared here would not be set yet.
 */
function logo(picture: string) {
  return icon(picture, { color: '#EE6C0E', width: 96 })
}

/**
 * The values in more come last and so replace the defaults, such as the lightning logo. The
 * product id is derived: provider fpt gets fpt-1.
 */
const provider = (category: string, providerId: string, providerName: string, more: JsonObject = {}) => ({
  category,
  providerId,
  providerName,
  productId: `${providerId}-1`,
  description: '',
  logoUrl: logo('lightning'),
  invoiceSample: icon('file-text', { color: '#6f787e', width: 320 }),
  ...more,
})
const servedIn = (...regions: number[]) => ({ locationCoverage: { regions, provincesCities: [] } })

/**
 * The electricity provider must stay first, because providerOf falls on the first entry for a
 * branch's product.
 */
const providers = [
  provider('electric-bill', 'evn', 'Điện lực Việt Nam', {
    description: 'Toàn quốc',
    title: 'Mã khách hàng',
    placeholder: 'Ví dụ: PD0500012345',
    providers: [
      { prefix: 'PD', providerId: 'evnhn', productId: 'evn-hn' },
      { prefix: 'PE', providerId: 'evnhcm', productId: 'evn-hcm' },
    ],
  }),
  ...['Nước sạch Hà Nội', 'Nước sạch Hà Đông', 'Nước sạch Sơn Tây'].map((name, place) =>
    provider('water-bill', `hn${place}`, name, { ...servedIn(1), logoUrl: logo('drop') }),
  ),
  provider('water-bill', 'sawaco', 'Cấp nước Sài Gòn', {
    ...servedIn(2),
    logoUrl: logo('drop'),
    warningMsg: {
      title: 'Thời gian thanh toán',
      content: ['Từ 7 giờ đến 22 giờ mỗi ngày.', 'Ngoài giờ này, hóa đơn được gạch nợ vào sáng hôm sau.'],
    },
  }),
  provider('water-bill', 'dawaco', 'Cấp nước Đà Nẵng', {
    locationCoverage: { regions: [], provincesCities: [48] },
    logoUrl: logo('drop'),
  }),
  provider('internet-bill', 'fpt', 'FPT Telecom', { logoUrl: logo('wifi-high') }),
  ...['VNPT Hà Nội', 'VNPT Huế', 'VNPT Cần Thơ'].map((name, place) =>
    provider('internet-bill', `vnpt${place}`, name, {
      ...servedIn(-1),
      providerGroup: 'vnpt',
      logoUrl: logo('globe'),
    }),
  ),
  provider('cabletv-bill', 'kplus', 'Truyền hình K', { logoUrl: logo('television') }),
  provider('cabletv-bill', 'vtvcab', 'Cáp Việt Nam', { logoUrl: logo('television') }),
  provider('finance-bill', 'homecash', 'Home Cash', {
    title: 'Mã số hợp đồng',
    logoUrl: logo('hand-coins'),
  }),
  provider('finance-bill', 'newlife', 'NewLife', { logoUrl: logo('hand-coins') }),
]

/**
 * The branch test does not look at the entry, so for evn-hn or evn-hcm it holds at once for the
 * first provider, whose nested branches are no entries of their own. Ids that match nothing give
 * undefined, and the callers then use default names.
 */
const providerOf = (productId: unknown, providerId: unknown) =>
  providers.find(
    (one) =>
      one.productId === productId || one.providerId === providerId || branchIds.includes(`${productId}`),
  )
/** Of the first provider, that of electricity. */
const branchIds = ['evn-hn', 'evn-hcm']

/** One month costs what the code's last digit says. */
function billsOf(word: string, customerId: string, about: (typeof providers)[number] | undefined) {
  // PD0500012345 ends in 5, so a month costs 150,000 + 50,000 = 200,000, and the two months
  // returned at the end come to 200,000 and 220,000.
  const price = 150_000 + 10_000 * readInt(customerId.at(-1))
  const bill = (month: string, amount: number, more: JsonObject = {}) => ({
    billId: `${customerId}-${month}`,
    serviceName: { electric: 'Điện', water: 'Nước', internet: 'Internet' }[word] ?? '',
    providerId: about?.providerId ?? '',
    providerName: about?.providerName ?? 'Điện lực Việt Nam',
    customerId,
    customerName: 'Nguyễn Thị Mai',
    address: '214 Kim Mã, Ba Đình, Hà Nội',
    month,
    amount: String(amount),
    ...more,
  })
  // A finance code ending in 5 gets a single bill of 2,000,000, marked as payable in part with a
  // minimum of 50,000.
  if (word === 'finance') return [bill('12/2026', price * 10, { isPartiable: true, minAmount: 50_000 })]
  // These are packages at fixed prices, so the last digit plays no part.
  if (word === 'cabletv' && about?.providerId === 'kplus')
    return [
      bill('', 165_000, { package: 'Thể thao, 1 tháng' }),
      bill('', 165_000, { package: 'Gia đình, 1 tháng' }),
      bill('', 450_000, { package: 'Gia đình, 3 tháng' }),
    ]
  return [bill('11/2026', price), bill('12/2026', price + 20_000)]
}

const saved = (category: string, customerId: string, customerName: string, status: number, amount = 0) => {
  const about = providers.find((one) => one.category === category)
  return {
    ...{ category, customerId, customerName, status, amount, checkoutVersion: 'v3' },
    providerId: about?.providerId,
    productId: about?.productId,
    providerName: about?.providerName,
    providerImage: about?.logoUrl,
  }
}

/**
 * The amounts agree with what a query returns: 200,000 + 220,000 = 420,000 for the first code, and
 * 170,000 + 190,000 = 360,000 for HN0042.
 */
let savedBills = [
  saved('electric-bill', 'PD0500012345', 'Nguyễn Thị Mai', 1, 420_000),
  saved('water-bill', 'HN0042', 'Trần Văn Nam', 1, 360_000),
  saved('internet-bill', 'fpt_mai', 'Nguyễn Thị Mai', 0),
  saved('electric-bill', 'PE0100000000', 'Bà ngoại', 0),
]

/**
 * A code's last digit tells its price. Codes that end in "NO" owe nothing, in "SAI" are unknown, and in "DH" have an order
 * already.
 */
export default [
  http.get(`${service}/utilities`, () => good(kinds)),
  http.get(`${service}/product`, () => good(providers)),
  http.post(`${service}/v2/:word/query_bill`, async ({ request, params }) => {
    const { customerId: code, productId, providerId } = readMap(await request.json())
    const customerId = readText(code)
    // The endings are tested before the provider is looked up, so they work for every service, in
    // capitals or small letters. Only an unknown code is refused; paid and already ordered ones
    // count as successes with a returnCode of their own.
    if (/SAI$/i.test(customerId)) return refused('Mã khách hàng không đúng. Bạn vui lòng kiểm tra lại.')
    if (/NO$/i.test(customerId))
      return good({ returnCode: 1, responseMessage: 'Hóa đơn đã được thanh toán và không bị nợ cước.' })
    if (/DH$/i.test(customerId))
      return good({
        returnCode: 2,
        responseMessage: 'Bạn đã có đơn hàng <b>OH4</b> cho hóa đơn này.',
        orderId: 'OH4',
        isShowModal: true,
      })
    const word = readText(params.word)
    const about = providerOf(productId, providerId)
    const bills = billsOf(word, customerId, about)
    // This condition must match the one in billsOf that returns packages; their prices are not
    // debts to add up, so the total stays 0.
    const isPrepaid = word === 'cabletv' && about?.providerId === 'kplus'
    return good({
      returnCode: 0,
      bills,
      isPrepaid,
      paymentFee: 0,
      totalBillAmount: isPrepaid ? 0 : bills.reduce((sum, { amount }) => sum + Number(amount), 0),
    })
  }),
  http.post(`${service}/bills/get_supplier_fees`, async ({ request }) => {
    const amount = readReal(readMap(await request.json()).amount)
    return good({
      response: { amount: String(amount), addFee: '5000', totalBillAmount: String(amount + 5000) },
    })
  }),
  http.get(`${service}/bills/subscription-list`, ({ request }) => {
    // Pages count from 1 and the first holds everything; totalBill gives the full count on every
    // page.
    const page = readInt(new URL(request.url).searchParams.get('page'))
    return good({
      totalBill: savedBills.length,
      bills: page === 1 ? savedBills : [],
      title: 'Bạn chưa có hóa đơn nào',
      description: 'Hóa đơn bạn đã thanh toán sẽ được nhắc ở đây.',
    })
  }),
  http.post(`${service}/bills/remove-subscription-item`, async ({ request }) => {
    const { customerId } = readMap(await request.json())
    // The customer code alone decides, whatever the category of the bill.
    savedBills = savedBills.filter((bill) => bill.customerId !== customerId)
    return good(null)
  }),
]

/** What an order of bills tells of them; nothing for others. */
export function goods(
  url: string,
  { bills, customerId, productId, providerId, totalMarkup }: JsonObject,
): JsonObject {
  // An address with /bill/v2/electric/pay_process gives electric, and so the category
  // electric-bill. The version must be a single digit.
  const word = /\/bill\/v\d\/(\w+)\/pay_process/.exec(url)?.[1]
  if (!word) return {}
  const about = providerOf(productId, providerId)
  return {
    category: `${word}-bill`,
    categoryName: 'Thanh toán hóa đơn',
    productName: about?.providerName ?? 'Điện lực Việt Nam',
    provider: providerId,
    providerName: about?.providerName ?? 'Điện lực Việt Nam',
    product: productId,
    metadata: { customerCode: customerId, billRefs: bills, serviceFee: totalMarkup },
  }
}
