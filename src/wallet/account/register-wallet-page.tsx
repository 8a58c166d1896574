/*
 * Offers to make a wallet for a number that has none. The terms must be ticked before the button
 * opens `create_wallet`, whose result becomes this page's own.
 */
import { useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { MainButton } from '../base/kit/main-button'
import { Picture } from '../base/kit/picture'
import { openPage } from '../base/wallet-pages'
import { StepFrame } from './step-frame'
import { TermsBox } from './terms'

interface RegisterWalletPageProps {
  phone: string
  fullName?: string | undefined
}

/** There is no wallet for this phone number yet, and the user may want one. */
export default function RegisterWalletPage({ phone, fullName }: RegisterWalletPageProps) {
  const close = useClose<boolean>()
  const [isAccepted, setIsAccepted] = useState(false)
  const next = async () => {
    const isSignedIn = await openPage('create_wallet', { phone, fullName })
    // Undefined means that the user came back without finishing, so this page stays open for
    // another try. False is passed on like true: the wallet has been made by then, and offering it
    // again would be pointless.
    if (isSignedIn !== undefined) close(isSignedIn)
  }
  return (
    <StepFrame
      title={`SĐT ${phone} chưa đăng ký Ví điện tử Tirsel`}
      subtitle={'Bạn có muốn đăng ký ví điện tử Tirsel bằng\nsố điện thoại này không?'}
      bottom={
        <div className="flex flex-col gap-10">
          <TermsBox isAccepted={isAccepted} onChange={setIsAccepted} />
          <MainButton label="Tiếp tục" isDisabled={!isAccepted} onTap={() => void next()} />
        </div>
      }
    >
      <Picture url="assets/images/user_unregister.svg" width={240} height={240} className="mx-auto" />
    </StepFrame>
  )
}
