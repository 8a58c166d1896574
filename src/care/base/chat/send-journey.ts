import { session } from '@/common/session/session'
import { request } from '@/platform/http/request'
import { writeJson } from '@/platform/json/json'
import { baseAddress } from '@/platform/settings/environment'
import type { CareUser } from '../care-user'

const journeys = {
  claim: 'LIEN_HE_ZORVO_KHIEU_NAI',
  incident: 'LIEN_HE_ZORVO_SU_CO',
  helpCentre: 'LIEN_HE_ZORVO_HELP_CENTER',
}

export type JourneyKey = keyof typeof journeys

interface Journey {
  key: JourneyKey
  qeltId: number
  user: Partial<CareUser>
  order?: { number: string; name: string } | undefined
}

/**
 * The firm's own door to the care bot. The bot's service asks for a password, which has no place in a script: the door
 * adds it, for buyers whose token is good.
 */
const careBot = baseAddress('addresses.careBot', 'https://care-bot.{env}zorvo.example/api/chatbot', {
  pilot: 'production',
})

/**
 * Tells the care bot who is about to write, and about what. The chat opens meanwhile, and the module may close: nobody
 * waits for the answer.
 */
export function sendJourney(journey: Journey): void {
  const token = session.user.state?.accessToken
  if (!token) return
  void request({
    base: careBot(),
    path: 'friendcare',
    query: { syscall: 'internal' },
    method: 'POST',
    headers: {
      Authorization: token,
      'Content-Type': 'text/plain; charset=utf-8',
    },
    body: writeJson([journeyBody(journey)]),
    keepalive: true,
  })
}

export function journeyBody({ key, qeltId, user, order }: Journey) {
  const fields = {
    SenderGender: user.gender === 1 ? 'Anh' : user.gender === 0 ? 'Chị' : 'Bạn',
    FullName: user.name ?? '',
    ...(order && { OrderNumber: order.number, OrderName: order.name }),
  }
  return {
    journey_key: journeys[key],
    zorvo_id: qeltId,
    rep_fields: Object.entries(fields).map(([rep_key, rep_val]) => ({ rep_key, rep_val })),
  }
}
