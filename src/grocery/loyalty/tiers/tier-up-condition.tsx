import { TierTable } from './tier-table'
import type { TierCondition } from './tiers-api'

/** The points that each rank needs. */
export const TierUpCondition = ({ conditions }: { conditions: readonly TierCondition[] }) => (
  <TierTable
    tiers={conditions}
    titles={['Hạng hội viên', 'Điểm xét hạng tương ứng']}
    columns="grid-cols-[24px_auto_1fr] gap-12 [&>:last-child]:text-right"
  >
    {({ tierName, nvm }) => (
      <>
        <td className="font-bold">{tierName}</td>
        <td className="text-right">{nvm}</td>
      </>
    )}
  </TierTable>
)
