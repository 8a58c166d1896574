import type { ReactNode } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { Tier } from './tiers-api'

interface TierTableProps<T> {
  tiers: readonly T[]
  titles: readonly string[]
  /** The grid of each row: first stands the rank's picture. */
  columns: string
  /** The cells of a rank beside its picture. */
  children: (tier: T) => ReactNode
}

/** Ranks, each in its own colours. */
export const TierTable = <T extends Tier>({ tiers, titles, columns, children }: TierTableProps<T>) => (
  // A row of a real table has no corners.
  <table className="block">
    <thead className="block">
      <tr className={`grid items-center px-8 text-body ${columns}`}>
        <td />
        {titles.map((title) => (
          <th key={title} className="text-left whitespace-pre-line">
            {title}
          </th>
        ))}
      </tr>
    </thead>
    <tbody className="block">
      {tiers.map((tier, place) => (
        <tr
          // biome-ignore lint/suspicious/noArrayIndexKey: ranks keep their places
          key={place}
          className={`my-8 grid h-48 items-center rounded-8 px-8 ${columns}`}
          style={{ color: hexToColor(tier.textColor, 'white'), background: groundOf(tier) }}
        >
          <td>
            <GroceryPicture url={tier.tierIcon} placeholder={null} width={24} height={24} />
          </td>
          {children(tier)}
        </tr>
      ))}
    </tbody>
  </table>
)

const groundOf = ({ tierBg, tierBgEnd }: Tier) =>
  `linear-gradient(${hexToColor(tierBg, '#ffe39a')}, ${hexToColor(tierBgEnd, '#ffbf44')} 50%)`
