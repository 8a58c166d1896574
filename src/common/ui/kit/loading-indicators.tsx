import './keyframes.css'

interface DotLoadingIndicatorProps {
  /** How wide a dot is. */
  size?: number
  /** A CSS colour. */
  color?: string
}

/** Three dots that swell one after another. */
export const DotLoadingIndicator = ({
  size = 12,
  color = 'var(--color-utility-red)',
}: DotLoadingIndicatorProps) => (
  <span role="progressbar" aria-label="Đang tải" className="flex w-fit" style={{ gap: size / 2 }}>
    {[0, 300, 600].map((delay) => (
      <span
        key={delay}
        className="animate-[dot-swelling_900ms_infinite] rounded-full"
        style={{ width: size, height: size, background: color, animationDelay: `${delay}ms` }}
      />
    ))}
  </span>
)

interface LoadingIndicatorProps {
  /** All the room there is, if absent. */
  height?: number
  /** Margins and a ground. */
  className?: string
}

/** The dots in the middle of the place that is being loaded. */
export const LoadingIndicator = ({ height, className = '' }: LoadingIndicatorProps) => (
  <div className={`flex h-full grow items-center justify-center ${className}`} style={{ height }}>
    <DotLoadingIndicator />
  </div>
)

/** Holds the place of a picture or a video. Its size and corners are given as classes. */
export const DefaultLoading = ({ className }: { className: string }) => (
  <div className={`bg-linear-to-r from-[#e9e9e9] to-[#d8d8d8] ${className}`} />
)

interface ShimmerContainerProps {
  /** Size and corners: `h-12 w-120 rounded-10`. */
  className: string
  /** CSS colours of the block and of the light that passes over it. */
  color?: string
  highlightColor?: string
}

/** Holds the place of something that is being loaded. */
export const ShimmerContainer = ({
  className,
  color = '#d8d8d8',
  highlightColor = '#e9e9e9',
}: ShimmerContainerProps) => (
  <div className={`overflow-hidden ${className}`} style={{ background: color }}>
    <div
      className="size-full animate-[shimmer-passing_1500ms_linear_infinite]"
      style={{ background: `linear-gradient(to right, transparent, ${highlightColor}, transparent)` }}
    />
  </div>
)
