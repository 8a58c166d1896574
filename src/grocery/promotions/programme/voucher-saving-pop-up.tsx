import { useState } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { signedIn } from '@/grocery/base/core/buyer'
import type { ArgumentsOf, ResultOf } from '@/grocery/base/grocery-pages'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { saveVoucherCampaign } from './save-voucher-campaign'
import { VoucherSavingDialog } from './voucher-saving-dialog'

/** Shows a voucher, and saves it for the buyer, who may have to sign in first. */
export default function VoucherSavingPopUp({ voucherInfo }: ArgumentsOf<'ogVoucherSaving'>) {
  const [phase, setPhase] = useState<'asking' | 'signingIn' | 'saving'>('asking')
  const close = useClose<ResultOf<'ogVoucherSaving'>>()
  // Once the voucher is asked for, the page below has to hear what came out.
  useBackHandler(() => phase === 'saving')

  const save = async () => {
    if (phase !== 'asking') return
    setPhase('signingIn')
    const isSignedIn = await signedIn(async () => {
      setPhase('saving')
      close(await saveVoucherCampaign(voucherInfo.schemeId))
    })
    if (!isSignedIn) setPhase('asking')
  }
  if (phase === 'saving') return <BrandSpinner />
  return <VoucherSavingDialog voucher={voucherInfo} onSave={() => void save()} onClose={() => close()} />
}
