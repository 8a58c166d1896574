/*
 * Shows one stop as a radio card, with its time, place and surcharge, and a text field below when
 * the chosen stop needs an address. The card holds no state: choices, typed text and focus all go
 * up through callbacks.
 */
import { useEffect, useEffectEvent } from 'react'
import { Radio } from '@/common/ui/input/radio-group'
import { TextField } from '@/common/ui/input/text-field'
import { BaseCard } from '@/common/ui/kit/base-card'
import { formatCurrencyD } from '@/platform/format/money'
import { hoursAndMinutes } from '@/platform/format/time-texts'
import { type BusPoint, surcharged } from '../seat-map'

/**
 * Takes over the props of the address field, which the card passes on untouched.
 */
interface PointCardProps extends AddressFieldProps {
  point: BusPoint
  isChosen: boolean
  onChoose: () => void
}

/** Where and when the coach stops. The chosen one asks for the address, if the coach comes to the buyer. */
export function PointCard({ point, isChosen, onChoose, ...field }: PointCardProps) {
  // This address is the stop's own; the one the buyer typed stays in the field props. The hint to
  // enter one shows only until the card is chosen, when the field takes its place.
  const { name, time, address, needsAddress, surcharge, surchargeType } = point
  return (
    <BaseCard hasShadow={false} className="text-14 text-utility-ink">
      <Radio isChosen={isChosen} onChoose={onChoose} className="items-center gap-12 px-16 py-12">
        <span className="min-w-0 grow">
          <b className="text-success">{hoursAndMinutes(time)}</b> <span className="font-medium">{name}</span>
          {(address || (needsAddress && !isChosen)) && (
            <span className="mt-4 block text-12 text-muted">
              {address}
              {address && needsAddress && !isChosen && ' - '}
              {needsAddress && !isChosen && <span className="text-info">Nhập địa chỉ</span>}
            </span>
          )}
          {surcharge > 0 && (
            <span className="mt-4 block text-12 text-utility-ink">
              <span className="text-brand">{formatCurrencyD(surcharge)}</span>/khách
              {surchargeType === surcharged.onBoard && ' (Nhà xe thu trước khi lên xe)'}
            </span>
          )}
        </span>
      </Radio>
      {isChosen && needsAddress && <AddressField {...field} />}
    </BaseCard>
  )
}

interface AddressFieldProps {
  /** What the buyer has typed for the chosen point. */
  address: string
  onType: (address: string) => void
  /**
   * Told true on focus, and false on blur or when the field is removed.
   */
  onFocus: (hasFocus: boolean) => void
}

function AddressField({ address, onType, onFocus }: AddressFieldProps) {
  // Who leaves with the other tab doesn't blur it.
  const leave = useEffectEvent(() => onFocus(false))
  // The effect event calls the latest onFocus, so the empty dependencies are enough and the
  // cleanup doesn't run after each render. Without it, the page would go on believing that the
  // buyer is typing.
  useEffect(() => () => leave(), [])
  return (
    <TextField
      value={address}
      onChange={onType}
      placeholder="Nhập địa chỉ"
      autoComplete="street-address"
      autoFocus={address === ''}
      onFocus={() => onFocus(true)}
      onBlur={() => onFocus(false)}
      className="mr-16 mb-12 ml-52 scroll-m-100"
    />
  )
}
