/*
 * Shows the booking code of a ticket beside a button that copies it. The button can also be used
 * alone, in a header with other colours.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { copyWithToast } from '@/common/ui/toast/copy-with-toast'

/** The code that the passenger tells the operator; nothing as long as there is none. */
export const BookingCode = ({ code }: { code: string | undefined }) =>
  code && (
    <div className="relative z-1 flex shrink-0 items-center bg-white py-4 pr-4 pl-52 font-medium text-16 text-brand shadow-[0_4px_4px_#0000001f]">
      <p className="grow text-center">Mã đặt chỗ: {code}</p>
      <CopyButton code={code} />
    </div>
  )

/**
 * What className holds is added to the button's own classes and replaces none of them. The promise
 * of the copy is dropped, so nothing here waits for it.
 */
export const CopyButton = ({ code, className = '' }: { code: string; className?: string }) => (
  <BouncingButton
    label="Sao chép mã đặt chỗ"
    scaleFactor={0.9}
    className={`flex size-48 shrink-0 items-center justify-center ${className}`}
    onPressed={() => void copyWithToast(code)}
  >
    <ImageEx url="assets/payment/course/ic_copy.svg" width={20} height={20} />
  </BouncingButton>
)
