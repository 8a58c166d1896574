import { CircularLoading } from '@/common/ui/kit/circular-loading'
import './loading-marks.css'

interface WaitingDotsProps {
  /** How wide a dot is. */
  size?: number
  /** A CSS colour. */
  color?: string
}

/** Three dots that hop one after another, in place of what is awaited. */
export const WaitingDots = ({ size = 8, color = 'var(--color-wallet)' }: WaitingDotsProps) => (
  <span
    role="progressbar"
    aria-label="Đang tải"
    className="flex w-fit items-end"
    style={{ height: 3 * size, gap: 0.8 * size }}
  >
    {[0, 247, 494].map((delay) => (
      <span
        key={delay}
        className="animate-[dot-hopping_1900ms_infinite] rounded-full"
        style={{ width: size, height: size, background: color, animationDelay: `${delay}ms` }}
      />
    ))}
  </span>
)

/** Fills the place of what is being loaded, with the wallet's mark in its middle. */
export const WalletLoading = ({ className = 'size-full' }: { className?: string }) => (
  <div className={`grid place-items-center *:col-start-1 *:row-start-1 ${className}`}>
    <CircularLoading
      size={32}
      lineWidth={2}
      color="var(--color-wallet)"
      trackColor="var(--color-line-strong)"
    />
    <svg viewBox="0 0 16 16" className="size-16" aria-hidden="true">
      <circle cx="8" cy="8" r="8" fill="var(--color-wallet)" />
      <path d="M4.5 5.2h7M8 5.2v6.3" stroke="white" strokeWidth="1.8" strokeLinecap="round" />
    </svg>
  </div>
)
