import { InfoButton } from '@/common/ui/kit/info-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { RFGameRule, RFGameStep } from '../game-records'

interface RFGameGuideLineProps {
  steps: readonly RFGameStep[]
  onShowRule: (rule: RFGameRule) => void
}

/** How to play, step by step. */
export const RFGameGuideLine = ({ steps, onShowRule }: RFGameGuideLineProps) => (
  <ol className="flex flex-col gap-24 p-12">
    {steps.map(({ icon, label, description, rule }, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: steps are known by their place
      <li key={place} className="flex gap-8">
        <GroceryPicture
          url={icon}
          width={32}
          height={32}
          placeholder={<ZVResourceImage image="icon_logo_zorvo" width={32} height={32} />}
        />
        <div className="min-w-0 flex-1 contain-paint">
          <HtmlView html={label} className="font-bold" />
          <div className="mt-4">
            <HtmlView html={description} className="inline [&_p]:inline" />
            {rule.description && (
              <InfoButton
                label={rule.title || 'Thể lệ'}
                onTap={() => onShowRule(rule)}
                className="ml-4 inline-block align-text-bottom"
              />
            )}
          </div>
        </div>
      </li>
    ))}
  </ol>
)
