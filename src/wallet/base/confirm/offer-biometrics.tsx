import type { Biometric } from '@/platform/device/biometrics'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { MainButton } from '../kit/main-button'
import { openHelpArticle } from '../kit/site-pages'
import { BiometricIcon } from './biometric-icon'

/** Asks whether the user wants to confirm with their finger or face from now on. */
export const offerBiometrics = async (kind: Biometric): Promise<boolean> =>
  (await showDialog<boolean>(<Offer kind={kind} />, {
    overlay: true,
    label: titleOf(kind),
    dismissible: false,
    barrier: 'rgb(0 0 0 / 54%)',
  })) === true

function Offer({ kind }: { kind: Biometric }) {
  const close = useClose<boolean>()
  return (
    <div className="mx-24 flex w-300 flex-col items-center rounded-12 bg-white px-16 pt-24 pb-16">
      <BiometricIcon kind={kind} className="size-56 text-wallet" />
      <h2 className="mt-16 mb-24 text-16 font-bold">{titleOf(kind)}</h2>
      <div className="flex w-full gap-12">
        <MainButton label="Để Sau" look="plain" onTap={() => close(false)} />
        <MainButton label="Bật" onTap={() => close(true)} />
      </div>
    </div>
  )
}

const titleOf = (kind: Biometric) => `Nhận diện ${biometricName(kind)}`

/** What the user calls it. */
export const biometricName = (kind: Biometric | undefined): string =>
  kind === 'fingerprint' || kind === 'iris' ? 'vân tay' : 'gương mặt'

/** How the phone learns a finger or a face. */
export const showBiometricGuide = () => openHelpArticle('/ho-tro/xac-thuc-sinh-trac-hoc')
