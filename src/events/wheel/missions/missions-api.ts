import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { buyerHeaders, createEventClient, dataWhen } from '@/events/base/services/event-client'
import type { Refusal } from '@/platform/http/client'
import { list, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import type { Letter } from '../base/letters'
import { Mission, MissionScreenInfo } from '../base/mission-records'
import { wheelClient } from '../base/wheel-api'

/** What the buyer has reached, with the letters they hold. */
export const fetchMissionScreen = () => wheelClient.get('lucky-wheel/info/', { as: MissionScreenInfo })

export const fetchMissions = () => wheelClient.get('lucky-wheel/customer/missions', { as: list(Mission) })

/** Gives one piece of a letter away for good. */
export const givePiece = (collectionId: number | undefined, piece: Letter, phone: string) =>
  actionClient.post(
    'lucky-wheel/customer/give-word',
    {
      sender_id: session.user.state?.userId ?? '',
      collection_id: collectionId,
      text: piece.text,
      collection_item_id: piece.id,
      gen_id: piece.number,
      receiver_phone: phone,
    },
    { as: Told },
  )

/** Exchanges one piece of every letter for a special number. */
export const exchangeLetters = () =>
  actionClient.post('lucky-wheel/customer/collection/union', undefined, { as: Told })

/** These answer with a message for the buyer, whether they succeed or not. */
const Told = record({ message: text() })

const openData = dataWhen('status', 1)
const actionClient = createEventClient<Refusal>({
  headers: buyerHeaders,
  around: whileBuyerStays,
  open(answer) {
    const opened = openData(answer)
    return opened.ok ? ok(answer) : opened
  },
})
