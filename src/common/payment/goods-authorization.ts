import { renewTokens } from '@/common/services/token-renewal'
import type { Refusal } from '@/platform/http/client'
import { type Fail, fail } from '@/platform/result/result'
import { type FinalUser, finalUser } from './final-user'

/** The buyer whose tokens a request is about to take: renewed before, if they are old. */
export async function payingUser(): Promise<FinalUser> {
  await renewTokens()
  return finalUser.state.user
}

/** The failure of a request that can't be sent because a token is missing. */
export function missingToken(name: 'Tirsel' | 'Tirsel user' | 'Tirsel merchant'): Fail<Refusal> {
  return fail({ kind: 'refused', code: '', message: `missing ${name} token.`, answer: undefined })
}
