import { showDialog } from '@/platform/navigation/show-dialog'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { MainButton } from './main-button'

interface Decision {
  title: string
  message: string
  yes: string
  /** Without it there is only one way on. */
  no?: string
}

/** Stops the buyer with a card whose buttons are the only way on, and completes with whether they took the first. */
export const showDecision = async (decision: Decision): Promise<boolean> =>
  (await showDialog<boolean>(<DecisionCard {...decision} />, {
    overlay: true,
    lasting: true,
    label: decision.title,
    dismissible: false,
    barrier: 'rgb(0 0 0 / 54%)',
  })) === true

function DecisionCard({ title, message, yes, no }: Decision) {
  const close = useClose<boolean>()
  useBackHandler(() => true)
  return (
    <div className="mx-16 max-w-350 rounded-8 bg-white px-12 pt-24 pb-11 text-center">
      <h2 className="text-16 font-bold">{title}</h2>
      <p className="mt-12 text-14 font-medium text-ink/50">{message}</p>
      <MainButton label={yes} onTap={() => close(true)} className="mt-24 w-full" />
      {no !== undefined && (
        <MainButton label={no} look="plain" onTap={() => close(false)} className="mt-12 w-full" />
      )}
    </div>
  )
}
