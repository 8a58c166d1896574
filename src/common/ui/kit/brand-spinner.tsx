/*
 * Lays a logo over the centre of a turning `CircularLoading`, with one size name choosing the box,
 * the line width and the logo together.
 */
import { CircularLoading } from './circular-loading'
import { ZorvoLogo } from './zorvo-logo'

export type SpinnerSize = 'Small' | 'Medium' | 'Big'

/** The arc that turns around the brand's mark while something is awaited. */
export function BrandSpinner({ size = 'Medium' }: { size?: SpinnerSize }) {
  const { box, line, logo } = sizes[size]
  return (
    <span className="relative flex shrink-0 items-center justify-center" style={{ width: box, height: box }}>
      <CircularLoading
        size={box}
        lineWidth={line}
        color="var(--color-brand)"
        trackColor="var(--color-line-strong)"
      />
      <span className="absolute">
        <ZorvoLogo {...logo} />
      </span>
    </span>
  )
}

/**
 * The line stays a sixteenth of the box: 1.5 of 24, 2 of 32, 4 of 64. Keep the logo inside the
 * ring, which leaves 28 across at `Medium`.
 */
const sizes = {
  Small: { box: 24, line: 1.5, logo: { width: 10, height: 12 } },
  Medium: { box: 32, line: 2, logo: { width: 14, height: 16 } },
  Big: { box: 64, line: 4, logo: { width: 26, height: 32 } },
}
