import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { AssistantEntity } from './assistant-entity'
import type { AssistantTutorialEntity } from './assistant-tutorial-entity'

/** What the assistant has to offer and to say now; its tutorial comes only when it is to be shown. */
export const fetchAssistant = ({ isShowTutorial = false } = {}) =>
  groceryClient.get('/config/fab', {
    base: groceryAddresses.OG_URL_V2(),
    query: { ...(isShowTutorial && { is_show_tutorial: 'true' }), ...getBaseUrlParams() },
    as: AssistantEntity,
  })

export async function fetchTutorial(): Promise<AssistantTutorialEntity | undefined> {
  const answer = await fetchAssistant({ isShowTutorial: true })
  return answer.ok ? answer.value.tutorial : undefined
}
