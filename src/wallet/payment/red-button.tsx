interface RedButtonProps {
  label: string
  onTap: () => void
  isDisabled?: boolean
}

/** The button that goes on, in the shop's red. */
export const RedButton = ({ label, onTap, isDisabled = false }: RedButtonProps) => (
  <button
    type="button"
    disabled={isDisabled}
    onClick={() => onTap()}
    className="flex h-48 w-full items-center justify-center rounded-8 bg-primary px-8 font-bold text-14 text-white enabled:active:bg-primary-dark disabled:bg-line disabled:text-faint"
  >
    {label}
  </button>
)
