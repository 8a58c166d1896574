import 'react'

declare module 'react' {
  interface CSSProperties {
    /** Values that style sheets read. */
    [property: `--${string}`]: string | number | undefined
  }
}
