import { useEffect, useState } from 'react'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { failureText } from '../../base/client/failure-text'
import { PageFrame } from '../../base/kit/page-frame'
import { walletSession } from '../../base/session/wallet-session'
import { CodeStep } from './code-step'
import { requestDeviceCode, trustDevice } from './link-api'

/** The wallet hasn't been used on this device: a code shows that it is the buyer's. */
export default function TrustDevicePage() {
  const close = useClose<boolean>()
  const phone = useBloc(walletSession, { select: (session) => session.phone ?? '' })
  const [problem, setProblem] = useState<string>()
  useEffect(() => {
    void requestDeviceCode().then((answer) => setProblem(answer.ok ? '' : failureText(answer.failure)))
  }, [])
  return (
    <PageFrame title="Xác thực thiết bị" isStill>
      {problem === undefined ? (
        <CentredSpinner />
      ) : (
        <CodeStep
          phone={phone}
          problem={problem}
          sendCode={requestDeviceCode}
          confirm={trustDevice}
          onDone={() => close(true)}
        />
      )}
    </PageFrame>
  )
}
