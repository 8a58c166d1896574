import type { Refusal } from '@/platform/http/client'
import { type Fail, fail } from '@/platform/result/result'
import { thisBuyer } from './buyer'
import { type FinalUser, finalUser } from './final-user'
import { userBloc } from './user-bloc'

/** The buyer whose tokens a request is about to take, loaded before if need be; nobody when another one comes of that. */
export async function payingUser(): Promise<FinalUser> {
  const isHere = thisBuyer()
  const { userStatus } = finalUser.state.user
  if (userStatus === 'Empty' || userStatus === 'Error') await userBloc.init()
  return isHere() ? finalUser.state.user : { userStatus: 'NotLoggedIn' }
}

/** The failure of a request that can't be sent because a token is missing. */
export function missingToken(name: 'Tirsel' | 'Tirsel user' | 'Tirsel merchant'): Fail<Refusal> {
  return fail({ kind: 'refused', code: '', message: `missing ${name} token.`, answer: undefined })
}
