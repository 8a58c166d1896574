interface FillBarProps {
  joined: number
  wanted: number
  /** Its height and where it stands. */
  className: string
}

/** How full a group is. */
export const FillBar = ({ joined, wanted, className }: FillBarProps) => (
  <span className={`block overflow-hidden rounded-full bg-line ${className}`}>
    <span
      className="block h-full rounded-full bg-brand"
      style={{ width: `${wanted > 0 ? Math.min((joined / wanted) * 100, 100) : 0}%` }}
    />
  </span>
)
