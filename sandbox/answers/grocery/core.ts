/*
 * Gives the grocery's answers their common envelope and serves a few settings. Code 1 with status
 * "1" means yes and code 0 with status "0" means no; both leave with HTTP status 200, so callers
 * have to read the envelope.
 */
import { HttpResponse, http } from 'msw'
import { hostState } from '../../host-state'
import { emoji } from '../../pictures'

/** An answer of the grocery's services. */
export const ogAnswer = (data: object) => HttpResponse.json({ code: 1, status: '1', message: '', data })

/** Their "no", with what comes beside it. */
export const ogRefusal = (message: string, data: object = {}) =>
  HttpResponse.json({ code: 0, status: '0', message, data })

export default [
  http.get('*/api/v2/config/deeplink-behaviour', () =>
    ogAnswer({
      deeplinks_map_views: { 'tin-tuc': 'webview' },
      configuration: {
        active_1k_new: '1',
        lucky_wheel_config: { loading_img: emoji('ferris-wheel', { width: 400 }) },
      },
      update_app_info: {},
    }),
  ),

  http.post('*/api/v2/config/station-code', () => ogAnswer({})),

  http.get('*/api/v1/qestras/station-change', ({ request }) => {
    const code = new URL(request.url).searchParams.get('url_station_code')
    // The overrides must follow the spread, or the current station's own code, name and address
    // would win. The host's state is only read, so this answer alone doesn't move the buyer.
    return ogAnswer({
      station: {
        ...hostState.state.grelbyStation,
        code,
        name: `Trạm ${code}`,
        full_address: '25 Láng Hạ, Hà Nội',
      },
      notification: { type: 'info', title: '', description: `Bạn đang mua hàng tại trạm ${code}.` },
      bottom_sheet: {},
    })
  }),
]
