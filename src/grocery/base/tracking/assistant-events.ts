/*
 * Reports that a floating bubble was shown or clicked. The two events differ only in their name;
 * Tolmi's copy adds the track id, the group account and the platform to the parameters that
 * Firebase gets.
 */
import { selectedRegionId } from '../core/chosen-station'
import { event } from './event'
import { given, groupAccountId, text, whenSet } from './parameters'
import { toFirebase, toTolmi, trackId } from './sinks'

export type AssistantFloatType = 'big' | 'small'

export const trackAssistantFloatingImpression = floating('og_assistant_floating_impression')
export const trackAssistantFloatingClick = floating('og_assistant_floating_click')

/**
 * A function declaration is hoisted, so the exports above can call it while the module loads; an
 * arrow function in a `const` would throw there.
 */
function floating(name: string) {
  const bubble = {
    event_name: name,
    title: whenSet,
    content: whenSet,
    float_type: given<AssistantFloatType>,
    content_type: text,
    region: selectedRegionId,
  }
  const forTolmi = { ...bubble, track_id: trackId, qelt_id: groupAccountId, platform: 'android' }
  return event(name, toFirebase(bubble), toTolmi(forTolmi))
}
