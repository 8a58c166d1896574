/**
 * Draws one path in a single colour. The viewBox is 20 by 24 and height defaults to width, so a
 * width of 24 alone gives a drawing 20 wide, centred in a square.
 */
interface ZorvoLogoProps {
  width: number
  height?: number
  color?: string
}

/** The brand's mark; only an ornament. */
export const ZorvoLogo = ({ width, height = width, color = 'var(--color-brand)' }: ZorvoLogoProps) => (
  <svg viewBox="0 0 20 24" width={width} height={height} aria-hidden="true">
    <path
      fill={color}
      d="M2.5 1h15A1.5 1.5 0 0 1 19 2.5v3.7a3 3 0 0 1-.8 2L9.3 18h8.2a1.5 1.5 0 0 1 1.5 1.5v2a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 1 21.5v-3.7a3 3 0 0 1 .8-2L10.7 6H2.5A1.5 1.5 0 0 1 1 4.5v-2A1.5 1.5 0 0 1 2.5 1z"
    />
  </svg>
)
