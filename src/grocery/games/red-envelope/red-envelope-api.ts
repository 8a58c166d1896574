import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import type { JsonObject } from '@/platform/json/json-object'
import { gameClient } from '../game-client'
import { RedEnvelopePopupEntity } from './red-envelope-popup-entity'
import { RedEnvelopePopupPick } from './red-envelope-popup-pick'

/** The envelope of the campaign that a link's parameters name. */
export const getRedEnvelopePopup = (parameters: JsonObject) =>
  gameClient.get('/partner-campaign/red-envelope/send', {
    query: { ...parameters, ...getBaseUrlParams() },
    as: RedEnvelopePopupEntity,
  })

/** Opens it. */
export const pickRedEnvelope = (parameters: JsonObject) =>
  gameClient.get('/partner-campaign/red-envelope', {
    query: { ...parameters, ...getBaseUrlParams() },
    as: RedEnvelopePopupPick,
  })
