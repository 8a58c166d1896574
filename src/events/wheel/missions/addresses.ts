/*
 * Leads this address to the missions page of the wheel, handing `url` on.
 */
import { type EventAddresses, pageAt } from '../../base/event-addresses'

export default {
  'su-kien/vong-quay-so-do-nhiem-vu': ({ url }) => pageAt('wheelMissions', { url }),
} satisfies EventAddresses
