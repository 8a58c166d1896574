/*
 * Draws one voucher as a card in two parts: name, time and labels on the left, tag and button on
 * the right. The state from `getVoucherTime` decides the look of the whole card, so the rules
 * about dates stay out of here. An expired voucher is greyed throughout; one still to come keeps
 * the colour of its name but gets the 'Disable' button, as the expired one does.
 */
import { SmallButton } from '@/common/ui/kit/buttons'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { TicketCard } from '@/common/ui/media/ticket-card'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { getVoucherLabels, type ReferralBuyerVoucher } from './buyer-voucher'
import { getVoucherTime } from './voucher-time'

interface ReferralVoucherItemProps {
  voucher: ReferralBuyerVoucher
  /**
   * Handed to the button in each state; what changes with the state is the button's style.
   */
  onUse: () => void
}

/** A voucher as a ticket, whose smaller part is torn off. */
export function ReferralVoucherItem({ voucher, onUse }: ReferralVoucherItemProps) {
  // `valueEndDate` decides whether the row with the time is drawn at all, even for a coming
  // voucher, whose row tells the start instead. The tag in the corner doesn't depend on it.
  const { voucherName, valueEndDate, labelButton } = voucher
  // Reckoned from the clock at each render, so the card shows the state as of the last one.
  const time = getVoucherTime(voucher)
  // An expired card trades its shadow for a border. Its name gets no colour of its own, so that it
  // inherits the faint one of the article.
  const isExpired = time.state === 'expired'
  // Texts without a value and icons without a picture are gone already, so the list is left out
  // when nothing remains.
  const labels = getVoucherLabels(voucher)
  return (
    <TicketCard
      position={0.75}
      separatorColor="var(--color-line-strong)"
      shadowColor={isExpired ? 'transparent' : 'rgb(15 30 41 / 12%)'}
      {...(isExpired && { border: { color: 'var(--color-line-strong)', width: 1 } })}
    >
      <article
        className={`grid min-h-88 grid-cols-[75%_25%] ${isExpired ? 'bg-surface text-faint' : 'bg-white'}`}
      >
        <div className="flex min-w-0 flex-col justify-center gap-8 py-16 pr-12 pl-16">
          <h3 className="text-16 font-bold" style={{ color: isExpired ? undefined : nameColor(voucher) }}>
            {voucherName}
          </h3>
          {valueEndDate && (
            <div className="flex flex-wrap items-baseline gap-x-4 text-11">
              <span className={isExpired ? '' : 'text-muted'}>{time.title}</span>
              <LiteHtml
                html={time.value}
                className={`text-12 font-medium ${isExpired ? '' : time.isUrgent ? 'text-error' : 'text-body'}`}
              />
            </div>
          )}
          {labels.length > 0 && (
            <ul className="flex gap-8 overflow-x-auto [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
              {labels.map(({ type, value, imageUrl }) => (
                <li key={`${type} ${value}`} className="shrink-0">
                  {type === 'icon' ? (
                    <ImageEx
                      url={imageUrl}
                      alt={value}
                      height={20}
                      className={isExpired ? 'opacity-36' : ''}
                    />
                  ) : (
                    <span
                      className={`flex h-20 items-center rounded-10 px-8 text-11 ${isExpired ? 'bg-white' : 'bg-line text-muted'}`}
                    >
                      {value}
                    </span>
                  )}
                </li>
              ))}
            </ul>
          )}
        </div>
        <div className="relative flex items-center justify-center">
          {time.tag && (
            <p
              className={`absolute top-0 right-0 rounded-tr-8 rounded-bl-8 px-8 py-2 text-11 leading-14 font-bold whitespace-nowrap text-white max-[350px]:px-4 ${time.state === 'running' ? 'bg-error' : 'bg-[#576169]'}`}
            >
              {time.tag}
            </p>
          )}
          <SmallButton
            style={time.state === 'running' ? 'Secondary' : 'Disable'}
            label={labelButton}
            onTap={onUse}
            textColor="var(--color-info)"
            className="px-4!"
          />
        </div>
      </article>
    </TicketCard>
  )
}

/** The server's colour, or that of what the voucher is: money back, a discount, anything else. */
const nameColor = ({ voucherNameColor, voucherType }: ReferralBuyerVoucher): string =>
  hexToColor(voucherNameColor, typeColors[voucherType] ?? '#0f1e29')

/**
 * A type not listed here gives undefined, hence the `??` in `nameColor`, which then takes
 * '#0f1e29'. The keys must match the server's `voucher_type` exactly.
 */
const typeColors: Readonly<Record<string, string>> = { cashback_og: '#112b86', zorvo_og: '#d5600c' }
