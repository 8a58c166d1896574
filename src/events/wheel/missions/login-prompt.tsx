/*
 * Asks the buyer to sign in, or to verify the phone number if the status is 'NotVerified', with
 * one button for both. If the pack lacks the background nothing is drawn in its place, while the
 * panel falls back to a plain framed box.
 */
import { useBuyerGate } from '../../base/use-buyer-gate'
import { TextButton } from '../kit/text-button'
import { WheelPicture } from '../kit/wheel-picture'

/** Stands in place of the missions until the buyer has signed in and verified a phone number. */
export function LoginPrompt() {
  // The gate gets an empty action below, as nothing has to follow it: `MissionsPage` watches the
  // status and puts the missions here once it is 'Valid'.
  const { status, gate } = useBuyerGate({ screenName: 'Event' })
  return (
    <div className="relative flex size-full flex-col items-center justify-center gap-24">
      <WheelPicture
        wheel="missions"
        name="local/common_background.png"
        fit="cover"
        className="absolute inset-0 size-full"
        instead={null}
      />
      <div className="relative flex h-[26dvh] w-[79%] items-center justify-center">
        <WheelPicture
          wheel="missions"
          name="local/dialog_gray.png"
          fit="fill"
          className="absolute inset-0 size-full"
          instead={<span className="absolute inset-0 rounded-24 border-4 border-[#ffb22e] bg-[#f5f5f5]" />}
        />
        <p className="relative w-162 text-center font-semibold text-16 text-[#4d4d4d]">
          Vui lòng đăng nhập để chơi ngay nhé!
        </p>
      </div>
      <TextButton
        wheel="missions"
        text={status === 'NotVerified' ? 'XÁC THỰC SĐT' : 'ĐĂNG NHẬP'}
        textSize={21}
        lift={7}
        onPressed={gate(() => {})}
      />
    </div>
  )
}
