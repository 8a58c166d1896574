import { readOnly } from '@/platform/json/field-kinds'
import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { withOtherKeys } from './other-keys'

/** A type of ticket for one showing, and how many of it the buyer takes. */
export const TicketType = record(
  {
    /** The seats that it is for. */
    areaId: strict.int(),
    areaName: strict.text(),
    areaNameEn: strict.text(),
    description: strict.text('typeDescription'),
    code: strict.text('typeCode'),
    /** In đồng. */
    price: or(strict.int('typePrice'), 0),
    max: strict.int('typeMax'),
    name: or(strict.text('typeName'), ''),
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
    name: or(strict.text(), ''),
    description: strict.text('desc'),
    picture: strict.text('img'),
    /** In đồng. */
    price: or(strict.int(), 0),
    quantity: or(strict.int(), 0),
  }),
  { desc: 'description' },
)
export type Snack = Of<typeof Snack>
