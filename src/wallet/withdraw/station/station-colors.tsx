import type { ReactNode } from 'react'

/** What the wallet draws in blue is green for stations. */
export const stationColors =
  '[--color-wallet:var(--color-success)] [--color-wallet-tint:var(--color-success-tint)]'

export const StationColors = ({ children }: { children: ReactNode }) => (
  <div className={`contents ${stationColors}`}>{children}</div>
)
