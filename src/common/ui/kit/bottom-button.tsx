import { WideButton } from './buttons'

interface BottomButtonProps {
  label: string
  /** Without it the button is grey. */
  onTap?: (() => void) | undefined
}

/** The bar at the foot of a page with its main button. */
export const BottomButton = ({ label, onTap }: BottomButtonProps) => (
  <footer className="w-full shrink-0 border-t border-line bg-white px-16 pt-8 pb-[max(8px,env(safe-area-inset-bottom))]">
    <WideButton style={onTap ? 'Primary' : 'Disable'} label={label} onTap={onTap} />
  </footer>
)
