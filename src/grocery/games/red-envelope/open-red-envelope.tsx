import { onPopupShown } from '@/grocery/base/home/popup-order'
import { precacheImages } from '@/grocery/base/resources/precache-images'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { popUp } from '@/platform/navigation/wing-pages'
import { pause } from '@/platform/time/timer'
import { getRedEnvelopePopup } from './red-envelope-api'
import { RedEnvelopePopup } from './red-envelope-popup'
import type { RedEnvelopeButton } from './red-envelope-popup-entity'

interface OpenRedEnvelope {
  /** They name the campaign. */
  parameters: JsonObject
  /** The popup has closed for this button. */
  onButton: (button: RedEnvelopeButton) => void
}

/** Shows a campaign's envelope over the page; false when there is none. */
export async function openRedEnvelope({ parameters, onButton }: OpenRedEnvelope): Promise<boolean> {
  const answer = await getRedEnvelopePopup(parameters)
  if (!answer.ok || answer.value.images.boxBottom === '') return false
  const popup = answer.value
  const { bgFlare, boxBottom, boxBack, boxTop, iconCoin } = popup.images
  const pictures = [bgFlare, boxBottom, boxBack, boxTop, iconCoin].filter((url) => url !== '')
  // On a slow network the buyer would have gone on meanwhile.
  await Promise.race([precacheImages(pictures), pause(3000)])
  void rootNavigator.push(<RedEnvelopePopup popup={popup} parameters={parameters} onTapUsage={onButton} />, {
    ...popUp,
    name: 'RedEnvelopePopup',
  })
  onPopupShown('red_envelope')
  return true
}
