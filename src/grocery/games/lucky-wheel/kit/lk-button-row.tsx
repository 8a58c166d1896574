import { goToUrl } from '@/grocery/base/links/go-to-url'
import { useClose } from '@/platform/navigation/use-route'
import type { LuckyWheelButton } from '../lucky-wheel-entity'
import { LKButton } from './lk-button'

interface LKButtonRowProps {
  buttons: readonly LuckyWheelButton[]
  /** What a button without a link does. */
  onPressed?: () => void
}

/** The server's buttons. Each closes the page or popup that it stands on, and leads to its link. */
export function LKButtonRow({ buttons, onPressed }: LKButtonRowProps) {
  const close = useClose()
  const follow = (link: string) => {
    close()
    if (link === '') onPressed?.()
    else void goToUrl(link)
  }
  const isAlone = buttons.length === 1
  return (
    <div className="flex justify-center gap-8">
      {buttons.map(({ label, deeplink, isPrimary }) => (
        <LKButton
          key={label}
          label={label}
          style={isPrimary ? 'primary' : 'secondary'}
          onTap={() => follow(deeplink)}
          className={isAlone ? 'px-24' : 'min-w-0 flex-1 px-12'}
        />
      ))}
    </div>
  )
}
