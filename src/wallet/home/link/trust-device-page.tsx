/*
 * Has the buyer prove with a code that this device is theirs, and closes with true when CodeStep
 * ends. CodeStep calls requestDeviceCode and trustDevice; no code was requested before this page,
 * so isSent isn't passed.
 */
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { codeAnswer } from '../../base/confirm/code-answer'
import { CodeStep } from '../../base/confirm/code-step'
import { PageFrame } from '../../base/kit/page-frame'
import { walletSession } from '../../base/session/wallet-session'
import { requestDeviceCode, trustDevice } from './link-api'

/** The wallet hasn't been used on this device: a code shows that it is the buyer's. */
export default function TrustDevicePage() {
  const close = useClose<boolean>()
  // Used for the sentence on screen only. Neither request carries the number, so a session without
  // one still lets the code be sent and checked.
  const phone = useBloc(walletSession, { select: (session) => session.phone ?? '' })
  return (
    <PageFrame title="Xác thực thiết bị">
      <CodeStep
        wait={60}
        sendCode={requestDeviceCode}
        confirm={async (code) => codeAnswer(await trustDevice(code))}
        onEnd={() => close(true)}
      >
        Nhập mã xác thực (6 số) đã được gửi tới số điện thoại {phone}
      </CodeStep>
    </PageFrame>
  )
}
