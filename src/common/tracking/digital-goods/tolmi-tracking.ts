import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { mainChannel } from '@/common/session/main-channel'
import { channel, inPassing } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import type { EventParameters } from './tracking-delegate'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** How the buyer came to an address, as the firm's own tracker writes it. */
    '/channel/tracking actionGetSourceInfo'(argument: [{ count_action_page: string; url: string }]): {
      source_info: string
    }
    '/channel/main actionTrackingTolmi'(argument: [{ event_name: string; params: EventParameters }]): void
  }
}

const tracking = channel('/channel/tracking')

/** The firm's own tracker, which follows a buyer from page to page. */
export const tolmiTracking = {
  /** What the buyer did on the pages since the last entry; the screens count it and set it back. */
  countActionPage: 0,

  /** How the buyer came to an address, as a text that goes with the next events. */
  async getSourceInfo(url: string): Promise<string> {
    const count_action_page = String(tolmiTracking.countActionPage)
    const answer = await tracking.call('actionGetSourceInfo', [{ count_action_page, url }], inPassing)
    if (!answer.ok) return 'none'
    return isJsonObject(answer.value) ? readText(answer.value.source_info) : ''
  },

  /** The same for the address by which the buyer entered the utilities. */
  getLatestSourceInfo: () => tolmiTracking.getSourceInfo(deepLinkBloc.state.originUri ?? ''),
}

export function logTolmiEvent(params: EventParameters): void {
  void mainChannel.call('actionTrackingTolmi', [{ event_name: 'vexo_pageview_detail', params }])
}
