import { ZVResourceImage } from '../media/zv-resource-image'

interface InfoButtonProps {
  /** What it explains, for those who don't see its icon. */
  label: string
  onTap: () => void
  size?: 16 | 24
  /** Its place. */
  className?: string
}

/** The small "i" beside what wants explaining, larger to the finger than to the eye. */
export const InfoButton = ({ label, onTap, size = 16, className = 'block' }: InfoButtonProps) => (
  <button type="button" aria-label={label} onClick={() => onTap()} className={`shrink-0 ${className}`}>
    <span className="relative block after:absolute after:-inset-12">
      <ZVResourceImage image={size === 16 ? 'icon16_info' : 'icon24_info'} width={size} height={size} />
    </span>
  </button>
)
