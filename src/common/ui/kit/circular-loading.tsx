interface CircularLoadingProps {
  size: number
  lineWidth?: number
  /** CSS colours of the turning arc and of the ring below it. */
  color?: string
  trackColor?: string
}

/** A turning arc. It turns as a layer of its own, so it keeps going while the page is busy. */
export function CircularLoading({
  size,
  lineWidth = 3,
  color = 'var(--color-primary)',
  trackColor = 'transparent',
}: CircularLoadingProps) {
  const ring = { cx: size / 2, cy: size / 2, r: (size - lineWidth) / 2, fill: 'none', strokeWidth: lineWidth }
  return (
    <svg
      role="progressbar"
      aria-label="Đang tải"
      width={size}
      height={size}
      className="shrink-0 animate-spin"
    >
      <circle {...ring} stroke={trackColor} />
      <circle {...ring} stroke={color} pathLength={100} strokeDasharray="35 65" strokeLinecap="round" />
    </svg>
  )
}
