import { useState } from 'react'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { Picture } from '../base/kit/picture'
import { acceptTerms } from './account-api'
import { TermsBox } from './terms'

/** The wallet's terms, for who hasn't accepted them. There is no way round them. */
export default function TermsPage() {
  const close = useClose<boolean>()
  const [isAccepted, setIsAccepted] = useState(false)
  useBackHandler(() => true)
  const next = () => {
    // Where this doesn't arrive, the wallet asks again next time.
    void acceptTerms()
    close(true)
  }
  return (
    <PageFrame
      bar="none"
      isStill
      footer={
        <div className="flex flex-col gap-10">
          <TermsBox isAccepted={isAccepted} onChange={setIsAccepted} />
          <MainButton label="Tiếp tục" isDisabled={!isAccepted} onTap={next} />
        </div>
      }
    >
      <section className="flex h-full flex-col pt-[max(40px,env(safe-area-inset-top))]">
        <h1 className="px-16 text-center text-20 font-bold">
          Điều khoản và điều kiện sử dụng <br /> Ví điện tử Tirsel
        </h1>
        <Picture
          url={setting('wallet.termsPicture', 'assets/images/terms.png')}
          fit="contain"
          className="min-h-0 w-full grow"
        />
      </section>
    </PageFrame>
  )
}
