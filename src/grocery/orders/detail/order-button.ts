import { bool, int, text } from '@/platform/json/fields'
import { entriesOf, isJsonObject, objectOf } from '@/platform/json/json-object'
import { type Field, record } from '@/platform/json/record'

const types = ['feedback', 'cancel', 'rating', 'repayment', 'repurchase', 'received'] as const
export type OrderButtonType = (typeof types)[number]

const members = record({
  label: text(),
  /** A link, for those that lead somewhere. */
  value: text(),
  position: int(),
  isPrimary: bool('is_primary'),
})

/** Something that the buyer can do about an order. */
export interface OrderButton {
  readonly type: OrderButtonType
  readonly label: string
  readonly value: string
  readonly position: number
  readonly isPrimary: boolean
}

/** The buttons by their names, as "button_cancel": those that are known, the greatest position first. */
export const orderButtons = (key: string): Field<readonly OrderButton[]> => ({
  key,
  read: (value) =>
    (isJsonObject(value) ? entriesOf(value) : [])
      .flatMap(([name, button]) => {
        const type = types.find((known) => name === `button_${known}`)
        return type ? [{ type, ...members.read(button) }] : []
      })
      .sort((one, other) => other.position - one.position),
  write: (buttons) => objectOf(buttons.map((button) => [`button_${button.type}`, members.write(button)])),
})

interface PlacedButtons {
  /** The cancel button stands below the order, not beside the others. */
  isCancelInContent: boolean
  footer: readonly OrderButton[]
}

/** Cancelling stands at the end of the content, unless the order can still be paid. */
export function placeButtons(buttons: readonly OrderButton[]): PlacedButtons {
  const labelled = buttons.filter(({ label }) => label !== '')
  const canRepay = labelled.some(({ type }) => type === 'repayment')
  const cancel = buttons.find(({ type }) => type === 'cancel')
  return {
    isCancelInContent: !canRepay && cancel !== undefined && cancel.position >= 0,
    footer: labelled.filter(({ type }) => type !== 'cancel' || canRepay).slice(0, 3),
  }
}
