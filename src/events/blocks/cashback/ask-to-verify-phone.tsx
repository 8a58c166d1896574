/*
 * Asks in a dialog whether the buyer wants to verify the phone number now, and hands over to the
 * host app only after a yes. The dialog's content closes itself with a value, and the waiting
 * function goes on with that value.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { FadeScaleIn } from '@/common/ui/kit/fade-scale-in'
import { actionVerifyPhone } from '@/platform/host/native-methods'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'

/** Tells why a verified phone number is needed, and leads to the verification. */
export async function askToVerifyPhone(): Promise<void> {
  const isWanted = await showDialog<boolean>(<Question />, {
    align: 'fill',
    barrier: 'rgb(0 0 0 / 59%)',
    label: 'Xác thực số điện thoại',
  })
  // "ĐỂ SAU" closes without a value, so `isWanted` is then not true and the function simply ends.
  // The promise carries no result either way: a caller learns that the question is over, not
  // whether the number has been verified.
  if (isWanted) await actionVerifyPhone()
}

function Question() {
  const close = useClose<boolean>()
  return (
    <div className="flex size-full flex-col justify-center px-10">
      <FadeScaleIn duration={300}>
        <div className="relative overflow-hidden rounded-6 bg-white">
          <CloseButton className="absolute top-12 right-12 text-body" />
          <p className="px-20 pt-60 pb-42 text-center font-medium text-16 text-utility-ink">
            Bạn vui lòng xác thực số điện thoại để tham gia chương trình ưu đãi.
          </p>
          <div className="grid h-42 grid-cols-2 text-14 text-white">
            <button type="button" className="bg-[#616161] active:brightness-92" onClick={() => close()}>
              ĐỂ SAU
            </button>
            <button type="button" className="bg-primary active:brightness-92" onClick={() => close(true)}>
              Xác thực ngay
            </button>
          </div>
        </div>
      </FadeScaleIn>
    </div>
  )
}
