/*
 * Shows a booking's code with a button that copies it, once as a plain bar and once as the
 * coloured strip on a ticket. Both follow isIssued: before that they say the booking is in
 * progress and offer nothing to copy, even if a code has already come. The strip also turns grey
 * after the flight.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { copyWithToast } from '@/common/ui/toast/copy-with-toast'

interface BookingCodeProps {
  pnr: string | undefined
  /** The code counts only then. */
  isIssued: boolean
}

/** The airline's code for a booking, by which the buyer checks in. */
export const BookingCode = ({ pnr = '', isIssued }: BookingCodeProps) => (
  <div className="flex h-55 shrink-0 items-center bg-white px-18 font-medium text-16 text-brand">
    <p className="grow text-center">{isIssued ? `Mã đặt chỗ: ${pnr}` : 'Đang xử lý'}</p>
    {isIssued && <CopyButton text={pnr} icon="assets/payment/flight/icon_PNG.svg" />}
  </div>
)

/** The same on top of a ticket in the list. */
export const BookingCodeStrip = ({
  pnr = '',
  isIssued,
  isFlown,
}: BookingCodeProps & { isFlown: boolean }) => (
  <div
    className={`flex h-44 items-center justify-between rounded-t-8 px-16 text-16 ${isFlown ? 'bg-faint font-medium text-muted' : 'bg-[#1f90e8] font-semibold text-white'}`}
  >
    {isIssued ? `Mã đặt chỗ: ${pnr}` : 'Đang xử lý'}
    {isIssued && (
      <CopyButton
        text={pnr}
        icon={`assets/payment/flight/icon_PNG${isFlown ? '' : '_white'}.svg`}
        className={isFlown ? 'opacity-40' : ''}
      />
    )}
  </div>
)

/**
 * The padding widens the area that takes a tap, and the equal negative margin keeps it from
 * pushing the neighbouring text or making the bar taller.
 */
const CopyButton = ({ text, icon, className = '' }: { text: string; icon: string; className?: string }) => (
  <BouncingButton
    label="Sao chép mã đặt chỗ"
    className={`-m-8 p-8 ${className}`}
    onPressed={() => void copyWithToast(text)}
  >
    <ImageEx url={icon} width={22} height={22} />
  </BouncingButton>
)
