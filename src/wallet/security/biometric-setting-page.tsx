/*
 * Frames the switch for biometrics and decides what stands in its place while it can't be shown: a
 * loading mark, an error with a retry, or a note about the phone. BiometricSwitch supplies both
 * the state and the retry; the page keeps nothing itself.
 */
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { BiometricSwitch } from '../base/confirm/biometric-switch'
import { showBiometricGuide } from '../base/confirm/offer-biometrics'
import { WalletLoading } from '../base/kit/loading-marks'
import { PageFrame } from '../base/kit/page-frame'

/** Whether payments are confirmed by finger or face. */
export default function BiometricSettingPage() {
  // Any state besides "loading" and "failed" ends at the note. The button for the guide lies
  // outside the switch, so it is there in each case.
  return (
    <PageFrame title="Cài đặt sinh trắc học">
      <section className="px-16 pt-12">
        <BiometricSwitch
          otherwise={(state, retry) =>
            state === 'loading' ? (
              <WalletLoading className="h-120" />
            ) : state === 'failed' ? (
              <ErrorLoadingPage onRetry={retry} />
            ) : (
              <p className="py-12 text-14 text-muted">
                Điện thoại này chưa thiết lập vân tay hoặc gương mặt để xác thực thanh toán.
              </p>
            )
          }
        />
        <button
          type="button"
          onClick={() => void showBiometricGuide()}
          className="py-16 text-14 font-medium text-wallet"
        >
          Xem hướng dẫn
        </button>
      </section>
    </PageFrame>
  )
}
