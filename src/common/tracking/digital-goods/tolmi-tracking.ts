import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { mainChannel } from '@/common/session/main-channel'
import { channel } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { setting } from '@/platform/settings/setting'
import type { EventParameters } from './tracking-delegate'

const tracking = channel(setting('channels.tracking', '/channel/tracking'))

/** The firm's own tracker, which follows a buyer from page to page. */
export const tolmiTracking = {
  /** What the buyer did on the pages since the last entry; the screens count it and set it back. */
  countActionPage: 0,

  /** How the buyer came to an address, as a text that goes with the next events. */
  async getSourceInfo(url: string): Promise<string> {
    const count_action_page = String(tolmiTracking.countActionPage)
    const answer = await tracking.call('actionGetSourceInfo', [{ count_action_page, url }])
    if (!answer.ok) return 'none'
    return isJsonObject(answer.value) ? readText(answer.value.source_info) : ''
  },

  /** The same for the address by which the buyer entered the utilities. */
  getLatestSourceInfo: () => tolmiTracking.getSourceInfo(deepLinkBloc.state.originUri ?? ''),
}

export function logTolmiEvent(params: EventParameters): void {
  void mainChannel.call('actionTrackingTolmi', [{ event_name: 'vexo_pageview_detail', params }])
}
