import { useEffect, useEffectEvent, useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { WalletLoading } from '../../base/kit/loading-marks'
import { PageFrame } from '../../base/kit/page-frame'
import { useRequest } from '../../base/kit/use-request'
import { walletSession } from '../../base/session/wallet-session'
import { CodeStep } from './code-step'
import { requestDeviceCode, trustDevice } from './link-api'

/** The wallet hasn't been used on this device: a code shows that it is the buyer's. */
export default function TrustDevicePage() {
  const close = useClose<boolean>()
  const phone = useBloc(walletSession, { select: (session) => session.phone ?? '' })
  const [wasAsked, setWasAsked] = useState(false)
  const { send } = useRequest()
  const sendCode = () => send(requestDeviceCode)
  // Where the first code couldn't be sent, another one can be asked for.
  const sendFirst = useEffectEvent(() => void sendCode().then(() => setWasAsked(true)))
  useEffect(() => sendFirst(), [])
  return (
    <PageFrame title="Xác thực thiết bị" isStill={!wasAsked}>
      {wasAsked ? (
        <CodeStep phone={phone} sendCode={sendCode} confirm={trustDevice} onDone={() => close(true)} />
      ) : (
        <WalletLoading />
      )}
    </PageFrame>
  )
}
