/*
 * Checks how records read, write and compare, and the field makers that they are built from. Small
 * records are declared, fed with plain values or parsed JSON, and compared with the expected
 * members or the exact JSON text. The long table runs single codecs without a record of their own
 * around them, and tries undefined and null on each before its sample. Seller and Film are shared
 * between tests but hold no state.
 */
import { expect, test } from 'vitest'
import { DateTime } from '../format/date-time'
import {
  bool,
  decimal,
  int,
  list,
  map,
  maybe,
  object,
  one,
  oneOf,
  or,
  raw,
  real,
  strict,
  text,
} from './fields'
import { parseJson, writeJson } from './json'
import { type Codec, type Of, record } from './record'

/**
 * Both members are tolerant, so an empty object reads as { id: '', stars: 0 }, which the nested
 * cases below count on.
 */
const Seller = record({ id: text('seller_id'), stars: real() })
/**
 * A strict member, so that a row can fail: strict.rows drops { year: '1994' } and null but keeps
 * {}, whose year is merely absent.
 */
const Film = record({ year: strict.int() })

test('reads what it gets, and gives defaults for the rest', () => {
  const Product = record({
    name: text('product_name'),
    price: int(),
    isHot: bool('is_hot'),
    seller: one(Seller),
    badges: list(text()),
    stock: map(int()),
    kind: oneOf(['SIMPLE', 'COMBO'], undefined, 'SIMPLE'),
    data: object(),
  })
  // Several values come in another kind than declared: 12 for a text, '15000' for a whole number,
  // 'combo' for 'COMBO'. They must be converted, not replaced by a default.
  const sent = {
    product_name: 12,
    price: '15000',
    is_hot: 1,
    seller: { seller_id: 7, stars: '4.5' },
    badges: ['new', 3],
    stock: { hanoi: '2' },
    kind: 'combo',
    data: { any: [1] },
  }
  expect(Product.read(sent)).toEqual({
    name: '12',
    price: 15000,
    isHot: true,
    seller: { id: '7', stars: 4.5 },
    badges: ['new', '3'],
    stock: new Map([['hanoi', 2]]),
    kind: 'COMBO',
    data: { any: [1] },
  })
  const empty = {
    name: '',
    price: 0,
    isHot: false,
    seller: { id: '', stars: 0 },
    badges: [],
    stock: new Map(),
    kind: 'SIMPLE',
    data: {},
  }
  expect(Product.read('a page of a proxy')).toEqual(empty)
  // Here keys are present but hold the wrong kind, and each member falls back by itself: a seller
  // sent as [] still gets its own defaults, and the unlisted 'SERVICE' becomes 'SIMPLE', the last
  // argument of oneOf.
  expect(Product.read({ seller: [], badges: {}, stock: 'x', kind: 'SERVICE', data: '{}' })).toEqual(empty)
  expect(Product.make({ price: 5 })).toEqual({ ...empty, price: 5 })
})

test('keys that every object inherits are absent until they are sent', () => {
  // A plain lookup of constructor on {} would find the inherited function and read it as a text;
  // Object.hasOwn in read prevents that. The valueOf member is undefined, which toEqual passes
  // over.
  expect(record({ constructor: text(), valueOf: raw() }).read({})).toEqual({ constructor: '' })
})

// Field, what is sent, and what is read: nothing is absent, an error is refused.
const date = DateTime.utc(2024, 6, 5, 16, 30)
// 23:30 at +07:00 and 16:30 in UTC are the same instant, so both date rows compare with one
// constant. For maybe.int the kind sent matters: the number 1500.7 is cut to 1500, the text
// '1500.7' gives undefined.
test.each<[string, Codec<unknown>, unknown, unknown]>([
  ['maybe.text', maybe.text(), 12, '12'],
  ['maybe.text', maybe.text(), '', ''],
  ['maybe.text', maybe.text(), 'null', undefined],
  ['maybe.int', maybe.int(), 1500.7, 1500],
  ['maybe.int', maybe.int(), '1500', 1500],
  ['maybe.int', maybe.int(), '1500.7', undefined],
  ['maybe.int', maybe.int(), true, undefined],
  ['maybe.real', maybe.real(), '15000', 15000],
  ['maybe.real', maybe.real(), 'abc', undefined],
  ['maybe.bool', maybe.bool(), 0, false],
  ['maybe.bool', maybe.bool(), 'constructor', undefined],
  ['maybe.date', maybe.date(), '2024-06-05T23:30:00+07:00', date],
  ['maybe.date', maybe.date(), 20240605, undefined],
  ['maybe.one', maybe.one(Seller), {}, { id: '', stars: 0 }],
  ['maybe.one', maybe.one(Seller), 'x', undefined],
  ['maybe.list', maybe.list(int()), [], []],
  ['maybe.list', maybe.list(int()), {}, undefined],
  ['strict.text', strict.text(), 'null', 'null'],
  ['strict.text', strict.text(), 12, Error],
  ['strict.int', strict.int(), 12, 12],
  ['strict.int', strict.int(), '12', Error],
  ['strict.int', strict.int(), 1000.5, Error],
  ['strict.int', strict.int(), 12345678901234567890n, Error],
  ['strict.real', strict.real(), 1000.5, 1000.5],
  ['strict.bool', strict.bool(), 1, Error],
  ['strict.date', strict.date(), '2024-06-05T16:30:00Z', date],
  ['strict.date', strict.date(), 'hôm nay', Error],
  ['strict.one', strict.one(Seller), {}, { id: '', stars: 0 }],
  ['strict.one', strict.one(Seller), [], { id: '', stars: 0 }],
  ['strict.one', strict.one(Seller), [{}], Error],
  ['strict.list', strict.list(strict.text()), ['a'], ['a']],
  ['strict.list', strict.list(strict.text()), ['a', null], Error],
  ['strict.list', strict.list(Seller), [{}], [{ id: '', stars: 0 }]],
  ['strict.list', strict.list(Seller), ['a'], Error],
  ['strict.list', strict.list(Seller), {}, Error],
  ['strict.rows', strict.rows(Film), [{ year: 1994 }, { year: '1994' }, null, {}], [{ year: 1994 }, {}]],
  ['strict.rows', strict.rows(Film), {}, Error],
])('%s reads %o as %o', (_, field, sent, read) => {
  // Absence is no error even for a strict field: it gives undefined, and throws only for a value
  // that is there and doesn't fit.
  expect([field.read(undefined), field.read(null)]).toEqual([undefined, undefined])
  if (read === Error) expect(() => field.read(sent)).toThrow()
  else expect(field.read(sent)).toEqual(read)
})

test('an error of a strict member tells its place, and not the value', () => {
  const Order = record({
    payments: list(record({ data: one(record({ token: strict.text('access_token') })) }), 'payment_list'),
  })
  // The first payment passes, as its token is merely absent. The second fails, and indexes count
  // from 0, hence the 1 in the path.
  const read = () => Order.read({ payment_list: [{}, { data: { access_token: 4111111111111111 } }] })
  // On the way out each level puts its key in front of the path: access_token, then data, 1 and
  // payment_list. The pattern is anchored at both ends, so the number that was sent can't appear
  // anywhere in the message.
  expect(read).toThrow(/^payment_list\.1\.data\.access_token: a text was expected, not number$/)
})

test('writes every key in the order of the declaration, and what was read reads back the same', () => {
  const Payment = record({
    total: strict.int('totalAmount'),
    paidAt: strict.date('paymentTime'),
    cashIn: raw('cashInAmount'),
    seller: strict.one(Seller),
    parts: strict.list(strict.int()),
    fees: map(int()),
    amount: decimal(),
  })
  // The keys 9 and 8, and 20 and 3, stand out of numeric order because a plain object would list
  // them ascending and the texts would differ. The 20-digit number would come back with other
  // digits if it were read as an ordinary number.
  const text =
    '{"totalAmount":5,"paymentTime":"2024-06-05T23:30:00.000","cashInAmount":{"9":1,"8":12345678901234567890},' +
    '"seller":{"seller_id":"7","stars":4.5},"parts":[1],"fees":{"20":1,"3":2},"amount":"274.0"}'
  const payment = Payment.read(parseJson(text))
  // In between, the amount is the plain number 274; writing has to give it the decimal point again
  // for the texts to match.
  expect(payment.amount).toBe(274)
  expect(writeJson(Payment.write(payment))).toBe(text)
  // Strict and raw members are undefined in a blank record and are written as null. The tolerant
  // fees and amount hold an empty map and 0, so they are written as values.
  expect(writeJson(Payment.write(Payment.make()))).toBe(
    '{"totalAmount":null,"paymentTime":null,"cashInAmount":null,"seller":null,"parts":null,"fees":{},"amount":"0.0"}',
  )
})

test('a writer can leave out what is absent, everywhere or under some keys', () => {
  const fields = { info: strict.text(), fee: strict.list(Seller, 'fees') }
  expect(record(fields, { omitAbsent: true }).write({})).toEqual({})
  // omitAbsent takes the member's name, fee, and not its key on the wire, fees. The member info
  // isn't named and is written as null.
  expect(record(fields, { omitAbsent: ['fee'] }).write({})).toEqual({ info: null })
  // An empty list is a value and not an absent one, so it is written although fee may be left out.
  expect(record(fields, { omitAbsent: ['fee'] }).write({ fee: [] })).toEqual({ info: null, fees: [] })
})

test('absent values can take a default of their own', () => {
  const Limits = record({ most: or(strict.int('max'), 99) })
  const limits: Of<typeof Limits> = { most: 5 }
  // The default steps in only for what is absent: {} gives 99, while a 0 that was sent stays 0.
  expect([Limits.read({}), Limits.read({ max: 0 }), Limits.write(limits)]).toEqual([
    { most: 99 },
    { most: 0 },
    { max: 5 },
  ])
})

test('records are the same by their members, or by those that tell them apart', () => {
  const Tag = record({ id: text(), note: maybe.text(), stock: map(int()) }, { equalBy: ['id'] })
  const Whole = record(Tag.fields)
  const [one, other] = [
    { id: '1', stock: new Map([['a', 1]]) },
    { id: '1', stock: new Map([['a', 2]]) },
  ]
  // The stocks differ only inside their maps, 1 against 2. Tag looks at the id alone and finds
  // them the same; Whole has the same fields without equalBy and compares the maps' contents, too.
  expect([Tag.same(one, other), Whole.same(one, other)]).toEqual([true, false])
  // A member that holds undefined counts the same as one that is left out.
  expect(Whole.same(one, { ...one, note: undefined })).toBe(true)
})
