/*
 * Shows the chosen provider, or a prompt to choose one, and opens the picker. A tap and the card's
 * own offer share `choose`, which hands the picked provider to the form; the card then redraws
 * from the form's state. The offer waits until the tab is on show and is made once at most while
 * the card stays mounted.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { after } from '@/platform/time/timer'
import { isLoan } from '../bill-kind'
import { pickProvider } from '../providers/pick-provider'
import { ProviderRow } from '../providers/provider-rows'
import type { BillForm } from './bill-form'
import { Card } from './card'

interface ProviderCardProps {
  form: BillForm
  /** The form's tab is on show. */
  isCurrent: boolean
}

/** Who sends the bill; asks for it once by itself. For electricity there is nothing to choose. */
export function ProviderCard({ form, isCurrent }: ProviderCardProps) {
  // Renamed because `kind` below is the category's id, while this one comes from the form's state
  // and goes to the picker.
  const { provider, missing, providers, kind: about } = useBloc(form)
  const choose = useOneAtATime(async () => {
    const chosen = await pickProvider({ kind: about, providers })
    // A picker closed without a choice leaves the earlier provider in place.
    if (chosen) form.chooseProvider(chosen)
  })
  const route = useRoute()
  const isOffered = useRef(false)
  // An effect event sees the latest provider and route without being a dependency, so changes in
  // them don't start the wait again.
  const offer = useEffectEvent(() => {
    // Tested after the wait, so a provider set in the meantime stops the offer. The mark is set
    // only once these tests pass: an offer held back by another page on top can still be made when
    // the tab is next shown.
    if (isOffered.current || form.state.provider || !rootNavigator.isTop(route)) return
    isOffered.current = true
    choose()
  })
  useEffect(() => (isCurrent ? after(100, offer) : undefined), [isCurrent])

  const { id: kind = '' } = form.category
  // Takes away both the tap and the chevron.
  const isFixed = kind === 'electric-bill'
  const icon = icons.get(kind)
  return (
    <Card title="Nhà cung cấp">
      <BouncingButton onPressed={isFixed ? undefined : choose} className="block w-full text-left">
        {provider ? (
          <ProviderRow
            provider={provider}
            hasChevron={!isFixed}
            hasDescription={!isLoan(kind)}
            isShort
            className={icon ? 'gap-16' : 'gap-8'}
          />
        ) : (
          <span className="flex items-center gap-16">
            {icon && <ImageEx url={icon} className="size-40" />}
            <span className={`grow ${icon ? 'text-utility-muted' : 'font-semibold text-18'}`}>
              Chọn nhà cung cấp
            </span>
            <Icon name="chevronDown" className="size-20 -rotate-90 text-utility-muted" />
          </span>
        )}
      </BouncingButton>
      {missing === 'provider' && (
        <p role="alert" className="mt-12 text-12 text-brand">
          Vui lòng chọn nhà cung cấp.
        </p>
      )}
    </Card>
  )
}

/**
 * A kind without a picture gets a larger, bolder prompt and a narrower gap in its row.
 */
const icons = new Map([
  ['water-bill', 'assets/payment/water_group.png'],
  ['internet-bill', 'assets/payment/internet_group.png'],
  ['finance-bill', 'assets/payment/lending_default.png'],
])
