import { readOnly } from '@/platform/json/field-kinds'
import { maybe, or, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { withOtherKeys } from './other-keys'

/** A type of ticket for one showing, and how many of it the buyer takes. */
export const TicketType = record(
  {
    /** The seats that it is for. */
    areaId: strict.int(),
    areaName: maybe.text(),
    areaNameEn: maybe.text(),
    description: maybe.text('typeDescription'),
    code: strict.text('typeCode'),
    /** In đồng. Without one it can't be had. */
    price: strict.int('typePrice'),
    max: strict.int('typeMax'),
    name: text('typeName'),
    /** For events only. */
    type: readOnly(strict.text()),
    quantity: or(strict.int(), 0),
  },
  { omitAbsent: ['type'] },
)
export type TicketType = Of<typeof TicketType>

export const Snack = withOtherKeys(
  record({
    id: strict.int(),
    code: strict.text(),
    name: text(),
    description: maybe.text('desc'),
    picture: maybe.text('img'),
    /** In đồng. Without one it can't be had. */
    price: strict.int(),
    quantity: or(strict.int(), 0),
  }),
  { desc: 'description' },
)
export type Snack = Of<typeof Snack>
