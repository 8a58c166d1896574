import { BackButton } from '@/common/ui/frame/back-button'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { answerHost } from '../session/leave-wallet'

/** Stands there until the wallet is ready, and leads back to the app. */
export const LoadingScreen = () => (
  <section
    aria-label="Ví Tirsel"
    className="relative flex size-full flex-col items-center justify-center bg-linear-to-b from-wallet to-[#003a94] text-white"
  >
    <BackButton
      onClick={() => void answerHost({ error_code: '2' })}
      className="absolute top-[max(30px,env(safe-area-inset-top))] left-0 size-48 text-line-strong"
    />
    <p className="text-32 font-bold tracking-wide">Tirsel</p>
    <div className="absolute bottom-[max(24px,env(safe-area-inset-bottom))]">
      <CircularLoading size={32} lineWidth={1.5} color="var(--color-white)" />
    </div>
  </section>
)
