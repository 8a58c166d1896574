/*
 * Collects an international card through useCardForm and links it by QeltPay or by the usual way,
 * as the settings say for the chosen kind. The outcome goes to a LinkFlow, which shows either a
 * pending or a finished link.
 */
import { useState } from 'react'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { linkCard } from '../../base/card-check/link-card'
import { useCardForm } from '../../base/card-check/use-card-form'
import { banks } from '../bank-ids'
import { type BankSettings, isBanned } from '../choice/bank-settings'
import type { Guide } from '../help/guides'
import { LinkFlow, linkedInternationally } from '../link-flow'
import { refusedCard } from './account-page'
import { linkByQeltPay } from './link-by-qeltpay'
import { LinkFormFrame } from './link-form-frame'

interface InternationalCardPageProps {
  /** Which kind of card was chosen. */
  cardId: number
  settings: BankSettings
}

/** Asks for an international card, and links it. */
export default function InternationalCardPage({ cardId, settings }: InternationalCardPageProps) {
  const [isLoading, setIsLoading] = useState(false)
  const navigator = useNavigator()
  const route = useRoute()
  // The card is undefined until the form has a usable one, which is what enables the button.
  const { card, fields } = useCardForm({
    faultIn: (number) => (isBanned(settings, number) ? refusedCard : undefined),
  })

  const submit = async () => {
    if (!card) return
    // Missing settings or ways count as no, and linkCard is then used.
    const isQeltPay = settings.banks?.some(
      ({ bankId, ways }) => bankId === cardId && ways?.includes('QeltPay'),
    )
    const flow = new LinkFlow()
    setIsLoading(true)
    const link = isQeltPay ? linkByQeltPay : linkCard
    // The callback lets the linking code ask, at any moment while it runs, whether this page has
    // been closed.
    const linked = await link(card, () => !navigator.isOpen(route))
    setIsLoading(false)
    // The text must be tested first, as it is truthy and would pass for a linked card. An empty
    // result shows nothing and leaves the form open.
    if (linked === 'unknown') flow.showPending()
    else if (linked) await flow.linked(linkedInternationally(linked))
  }
  return (
    <LinkFormFrame
      guide={guides.get(cardId)}
      isLoading={isLoading}
      isComplete={card !== undefined}
      onSubmit={() => void submit()}
    >
      {fields}
    </LinkFormFrame>
  )
}

const guides = new Map<number, Guide>([
  [banks.visa, 'visa'],
  [banks.mastercard, 'mastercard'],
  [banks.jcb, 'jcb'],
])
