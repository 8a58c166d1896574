import { actionCloseScreen } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useNavigator } from '@/platform/navigation/use-route'

/** Goes back one page. From the first one it leaves the module, unless the page has another way out. */
export function useBackOrExit(onExit: () => unknown = actionCloseScreen): () => void {
  const navigator = useNavigator()
  return () => {
    if (!navigator.pop() && !rootNavigator.pop()) onExit()
  }
}

interface BackButtonProps {
  onExit?: () => unknown
  /** Takes the place of going back. */
  onClick?: () => void
  className?: string
}

/** The arrow of an app bar, in the colour of the bar's texts. */
export function BackButton({ onExit, onClick, className = 'size-48' }: BackButtonProps) {
  const backOrExit = useBackOrExit(onExit)
  return (
    <button
      type="button"
      aria-label="Quay lại"
      className={`flex shrink-0 items-center justify-center ${className}`}
      onClick={onClick ?? backOrExit}
    >
      <svg
        viewBox="0 0 24 24"
        className="size-24"
        fill="none"
        stroke="currentColor"
        strokeWidth="2"
        aria-hidden="true"
      >
        <path d="M20 12H5M12 5l-7 7 7 7" />
      </svg>
    </button>
  )
}
