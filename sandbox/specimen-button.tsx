interface SpecimenButtonProps {
  onTap: () => unknown
  children: string
}

/** Opens something above the phone-sized screen beside the specimens. */
export const SpecimenButton = ({ onTap, children }: SpecimenButtonProps) => (
  <button
    type="button"
    className="h-36 rounded-4 border border-line-strong px-12"
    onClick={() => void onTap()}
  >
    {children}
  </button>
)
