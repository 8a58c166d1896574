/*
 * Supplies the bank account through which the wallet is filled by transfer, and the banks whose
 * apps can be opened for it. The account comes in the envelope that good makes, the list of banks
 * as a bare array.
 */
import { HttpResponse, http } from 'msw'
import { buyer } from '../../host-state'
import { icon } from '../../pictures'
import { sampleCode } from './sample-code'

const good = (data: object) => HttpResponse.json({ error: { status: 1, message: '' }, data })

const names = [
  'Sao',
  'Sen',
  'Tre',
  'Nắng',
  'Trăng',
  'Lá',
  'Suối',
  'Núi',
  'Én',
  'Cá',
  'Lúa',
  'Gió',
  'Mây',
  'Sóng',
]
/**
 * Goes with names by place, so both lists need the same length and order; a name without a sign
 * would get 'bank'.
 */
const signs = [
  ...['star', 'flower-lotus', 'plant', 'sun', 'moon', 'leaf', 'drop'],
  ...['mountains', 'bird', 'fish', 'grains', 'wind', 'cloud', 'waves'],
]
const colors = ['#EE2624', '#0F62FE', '#1C8717', '#EE6C0E', '#133096']
/**
 * The five colors repeat: place 5 has the first one again.
 */
const signOf = (place: number) =>
  icon(signs[place] ?? 'bank', { color: colors[place % colors.length] ?? '', width: 100 })

/** The bank account behind the grocery's wallet. */
export default [
  http.post('*/api/mobile/grelby-virtual-account/create', () =>
    good({
      qrAccount: sampleCode,
      virtualAccount: '9682 0901 2345 67',
      topupMinAmount: 10_000,
      fullname: buyer.full_name.toUpperCase(),
      bankname: 'Ngân hàng Sao',
      bankImage: signOf(0),
    }),
  ),
  http.get('*/api/BankAccount/get', () =>
    HttpResponse.json(
      names.map((name, place) => ({
        ID: place + 1,
        Fullname: `Ngân hàng ${name}`,
        Bankname: name,
        Image: signOf(place),
        DeepLink: `bank${place + 1}://transfer`,
      })),
    ),
  ),
]
