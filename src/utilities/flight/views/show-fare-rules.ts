import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import type { FareRules } from '../flight-leg'

/** Whether there are conditions to read. */
export const hasFareRules = (rules: readonly FareRules[]) => textOf(rules) !== undefined

/** Opens the conditions of the fares. */
export async function showFareRules(rules: readonly FareRules[]): Promise<void> {
  const htmlData = textOf(rules)
  if (htmlData) await showWebViewScreen({ htmlData, initialTitle: 'Điều kiện vé' })
}

/** The service puts all conditions into the first text. */
const textOf = (rules: readonly FareRules[]) => rules[0]?.ruleDetails[0]?.text?.trim() || undefined
