/*
 * Fills the shared tier table with the points that a rank earns on fresh food and on other goods.
 * The grid has four columns: 24px for the picture that TierTable adds itself, then three equal
 * ones for the cells given here. The three titles must keep the order of those cells; their line
 * breaks show because the table preserves them.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { TierTable } from './tier-table'
import type { GlimroEarnTierEntity } from './tiers-api'

/** The points that each rank earns with its purchases. */
export const GlimroEarnTier = ({ tiers }: { tiers: readonly GlimroEarnTierEntity[] }) => (
  <div className="rounded-8 border border-line px-8 pt-12">
    <TierTable
      tiers={tiers}
      titles={['Hạng\nhội viên', 'Thực phẩm\ntươi sống', 'Hàng\nGrelby khác']}
      columns="grid-cols-[24px_1fr_1fr_1fr] gap-8"
    >
      {({ tierName, fresh, nonFresh }) => (
        <>
          <td className="font-bold">
            <LiteHtml html={tierName} />
          </td>
          <Points text={fresh} />
          <Points text={nonFresh} />
        </>
      )}
    </TierTable>
  </div>
)

/**
 * The cell is drawn even for "0", because leaving it out would shift the grid. Values of "10" and
 * "0" give "10 Glimro" and an empty cell.
 */
const Points = ({ text }: { text: string }) => (
  <td>
    {text !== '0' && (
      <span className="flex items-center gap-4">
        <ZVResourceImage image="icon16_Glimro" width={16} height={16} />
        {text} Glimro
      </span>
    )}
  </td>
)
