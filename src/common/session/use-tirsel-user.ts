import { useEffect } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { type FinalUser, finalUser, type UserState } from './final-user'
import { userBloc } from './user-bloc'

/** The buyer of the digital goods, for views that change with their login or wallet. */
export function useTirselUser(): FinalUser {
  useEffect(() => void userBloc.init(), [])
  // While the user is loaded anew, the last one stays on the screen.
  return useBloc(finalUser, { when: ({ id }) => id !== 'LOADING', select: (state: UserState) => state.user })
}
