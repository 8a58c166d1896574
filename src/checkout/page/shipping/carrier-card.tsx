/*
 * Draws one carrier as a card that can be tapped anywhere to choose it. The parent owns the
 * choice: the card only gets isCurrent and reports a tap through onChosen. The shop's own delivery
 * with a first note becomes a warning card that leads to the address list instead of showing a
 * fee. Other carriers show their price through Fee, which works on the amounts as the strings they
 * arrive in.
 */
import type { Carrier } from '@/checkout/base/shipping'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { formatAmountText } from '@/platform/format/money'
import { readInt, readReal } from '@/platform/json/readers'
import { chooseAddress } from './choose-address'
import { showFeeDetails } from './fee-details'

interface CarrierCardProps {
  carrier: Carrier
  isCurrent: boolean
  onChosen: () => void
}

/** The whole card chooses the carrier; what else it offers lies above that. */
export function CarrierCard({ carrier, isCurrent, onChosen }: CarrierCardProps) {
  // Covers the card as an empty sibling of its other buttons, since a button must not contain
  // another one. Those others come later and are positioned with "relative", which paints them
  // above this layer; without it their taps would choose the carrier.
  const choose = (
    <button
      type="button"
      aria-pressed={isCurrent}
      aria-label={carrier.name}
      onClick={onChosen}
      className="absolute inset-0"
    />
  )
  // The shop itself delivers, but not to everybody.
  if (carrier.code === 'ecom_shipping_shop_tavix' && carrier.notes[0]) {
    return (
      <div className="relative w-full rounded-8 bg-warning-tint p-12">
        {choose}
        <p className="flex gap-8 font-bold">
          <StatusIcon status="warning" />
          {carrier.name}
        </p>
        <HtmlView html={carrier.notes[0]} className="mt-4 text-12" />
        <button
          type="button"
          onClick={chooseAddress}
          className="relative mt-8 h-32 rounded-4 bg-white px-12 text-12 font-bold"
        >
          Thay đổi địa chỉ nhận hàng
        </button>
      </div>
    )
  }
  // The check mark needs more than being current: a chosen carrier with an error keeps its outline
  // but gets no mark.
  return (
    <div
      className={`relative w-full rounded-4 p-12 text-12 outline -outline-offset-1 ${isCurrent ? 'outline-2 outline-primary' : 'outline-line'}`}
    >
      {choose}
      <div className="flex h-24 items-center gap-4 text-14">
        <Fee {...carrier} />
        <button
          type="button"
          aria-label={`Chi tiết phí ${carrier.name}`}
          onClick={() => showFeeDetails(carrier)}
          className="relative -m-8 p-8"
        >
          <StatusIcon status="information" color="var(--color-faint)" />
        </button>
        {isCurrent && carrier.error === '' && <Icon name="check" className="ml-auto size-24 text-primary" />}
      </div>
      {carrier.durationNote && <p className="mt-8 line-clamp-2">{carrier.durationNote}</p>}
      {carrier.notes.map((note) => (
        <p key={note} className="mt-4 line-clamp-2">
          {note}
        </p>
      ))}
      <p className="mt-4 font-bold">{carrier.name}</p>
    </div>
  )
}

function Fee({ code, fee, duration, feeAfterDiscount, selfTransportMessage }: Carrier) {
  // Both must be empty for the dash; an instant carrier with a duration goes on to the amounts
  // below.
  if (code === 'ecom_shipping_dispatch_instant' && fee === '' && duration === '') return '-'
  const before = <s className="text-12 text-muted">{formatAmountText(fee)}</s>
  if (selfTransportMessage) {
    // A fee of '30000' gives the message in the success colour with the fee struck out behind it;
    // a fee of '0' gives the message alone.
    const isFree = readReal(fee) > 0
    return (
      <>
        <b className={isFree ? 'text-success' : ''}>{selfTransportMessage}</b>
        {isFree && before}
      </>
    )
  }
  // This is what remains to be paid, not what is taken off.
  const paid = readInt(feeAfterDiscount)
  if (paid < 1) return <b>{formatAmountText(fee)}</b>
  // With a fee of '30000' and '20000' after the discount, 20000 is shown in bold and 30000 struck
  // out. When both are equal, only the bold amount appears.
  return (
    <>
      <b>{formatAmountText(String(paid))}</b>
      {paid !== readInt(fee) && fee !== '' && before}
    </>
  )
}
