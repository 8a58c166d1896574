/*
 * Answers the wallet's requests for the banks it knows, the ways to link them, and the provinces,
 * all from fixed data. The full lists of banks come from one table, so an id has the same name and
 * colour in them. The settings and the short list of bankLink pick their ids by hand, so a new row
 * in the table doesn't show up there by itself. The handlers for bank links, top-ups and bills
 * import the name map or the logo function, so a changed id reaches them too.
 */
import { http } from 'msw'
import { icon } from '../../pictures'
import { walletAnswer } from './core'

/**
 * Without a place a bank isn't popular: get-banks sends IsPopular 0 and leaves PriorityIdx out.
 * Techcombank, with place 3, gets IsPopular 1 and PriorityIdx 3. Places start from 1, as 0 would
 * count as none.
 */
const catalogue = [
  {
    id: 1,
    name: 'Vietcombank',
    fullName: 'Ngân hàng TMCP Ngoại thương Việt Nam',
    color: '#0a8f45',
    place: 1,
  },
  { id: 4, name: 'Techcombank', fullName: 'Ngân hàng TMCP Kỹ thương Việt Nam', color: '#d71920', place: 3 },
  { id: 7, name: 'Agribank', fullName: 'Ngân hàng Nông nghiệp và Phát triển Nông thôn', color: '#9c1c2e' },
  { id: 8, name: 'TPBank', fullName: 'Ngân hàng TMCP Tiên Phong', color: '#5a2d82', place: 5 },
  { id: 9, name: 'VietinBank', fullName: 'Ngân hàng TMCP Công thương Việt Nam', color: '#00549a', place: 2 },
  { id: 11, name: 'Sacombank', fullName: 'Ngân hàng TMCP Sài Gòn Thương Tín', color: '#0072bc', place: 6 },
  { id: 13, name: 'MB Bank', fullName: 'Ngân hàng TMCP Quân đội', color: '#141ed2', place: 4 },
  { id: 15, name: 'VPBank', fullName: 'Ngân hàng TMCP Việt Nam Thịnh Vượng', color: '#1c8717' },
  { id: 17, name: 'ACB', fullName: 'Ngân hàng TMCP Á Châu', color: '#0b5cab' },
  { id: 21, name: 'BIDV', fullName: 'Ngân hàng TMCP Đầu tư và Phát triển Việt Nam', color: '#006b68' },
]

/**
 * Visa is added here and not in the table, so 70 has a name but isn't listed by get-banks. The
 * keys are numbers; an id that comes as text must be converted before the lookup.
 */
export const bankNames = new Map([...catalogue.map(({ id, name }) => [id, name] as const), [70, 'Visa']])

/**
 * An id outside the table still gets a picture, in the fallback colour: a bank for 114, a credit
 * card for 70.
 */
export const logoOf = (id: number): string =>
  icon(id === 70 ? 'credit-card' : 'bank', {
    color: catalogue.find((bank) => bank.id === id)?.color ?? '#1a1f71',
  })

/**
 * The prefixes in card_bin are one string, parted by commas. ACB and Visa pass their own instead
 * of the three that are preset.
 */
const settingsOf = (bank_id: number, bank_type: string, card_bin = '970400,970415,970422') => ({
  bank_id,
  bank_name: bankNames.get(bank_id) ?? '',
  bank_type,
  card_bin,
  card_max_length: 16,
  is_valid_thru: false,
  is_active: true,
})

/** The banks that can be linked, and how. ACB's cards go through the national switch. */
export default [
  http.post('*/api/mobile/account/get-banks', () =>
    walletAnswer({
      Total: catalogue.length,
      Data: catalogue.map(({ id, name, fullName, place }) => ({
        BankId: id,
        BankName: name,
        FullName: fullName,
        ImageUrl: logoOf(id),
        Status: 1,
        IsPopular: place ? 1 : 0,
        ...(place && { PriorityIdx: place }),
        BankKeyWord: name === 'ACB' ? 'a chau' : '',
      })),
    }),
  ),
  http.get('*/api/mobile/bankconfig', () =>
    walletAnswer({
      records: [
        ...[1, 4, 8, 9, 11, 13, 15, 21].map((id) => settingsOf(id, 'LinkBank1_1')),
        settingsOf(17, 'Napas', '970416'),
        settingsOf(70, 'Cybersource', '411111'),
      ],
      banned_card_bin: [{ card_bin: '9704999' }],
    }),
  ),
  http.get('*/bankLink', () =>
    walletAnswer({ records: [1, 7, 11, 21].map((bankId) => ({ bankId, name: bankNames.get(bankId) })) }),
  ),
  http.get('*/bankLink/atm/banks', () =>
    walletAnswer({
      records: [...catalogue, { id: 114, name: 'Kim Mã', fullName: 'Ngân hàng Kim Mã' }].map(
        ({ id, name, fullName }) => ({ id, name, fullName, imagePath: logoOf(id) }),
      ),
    }),
  ),
  http.get('*/payment/list/provinces', () =>
    walletAnswer({
      records: ['An Giang', 'Đà Nẵng', 'Hà Nội', 'Hồ Chí Minh', 'Cần Thơ'].map((name, id) => ({
        id: id + 1,
        name,
      })),
    }),
  ),
]
