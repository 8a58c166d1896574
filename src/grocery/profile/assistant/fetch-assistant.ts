import { ogClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import type { AssistantTutorialEntity } from '@/grocery/home/popups/assistant-tutorial-entity'
import { AssistantEntity } from './assistant-entity'

/** What the assistant has to offer and to say now; its tutorial comes only when it is to be shown. */
export const fetchAssistant = ({ isShowTutorial = false } = {}) =>
  ogClient.get('/config/fab', {
    base: OGConfig.OG_URL_V2(),
    query: { ...(isShowTutorial && { is_show_tutorial: 'true' }), ...getBaseUrlParams() },
    as: AssistantEntity,
  })

export async function fetchTutorial(): Promise<AssistantTutorialEntity | undefined> {
  const answer = await fetchAssistant({ isShowTutorial: true })
  return answer.ok ? answer.value.tutorial : undefined
}
