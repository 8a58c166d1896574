import { AppBar } from '@/common/ui/frame/app-bar'
import { HtmlView } from '@/common/ui/media/html-view'
import { Scroller } from '@/common/ui/scroll/scroller'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { FareRules } from '../flight-leg'

/** Whether there are conditions to read. */
export const hasFareRules = (rules: readonly FareRules[]) => textOf(rules) !== undefined

/** Opens the conditions of the fares. */
export async function showFareRules(rules: readonly FareRules[]): Promise<void> {
  const html = textOf(rules)
  if (html) await rootNavigator.push(<FareRulesPage html={html} />, { name: 'fareRules' })
}

/** The service puts all conditions into the first text. */
const textOf = (rules: readonly FareRules[]) => rules[0]?.ruleDetails[0]?.text?.trim() || undefined

const FareRulesPage = ({ html }: { html: string }) => (
  <div className="flex size-full flex-col bg-white">
    <AppBar title="Điều kiện vé" />
    <Scroller className="p-16 pb-[max(16px,env(safe-area-inset-bottom))]">
      <HtmlView html={html} className="text-14 break-words text-body" />
    </Scroller>
  </div>
)
