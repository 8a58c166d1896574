import { http } from 'msw'
import { buyer } from '../../host-state'
import { walletAnswer } from './core'
import { walletUser } from './session'

/** Links the buyer's account to their wallet. Any code is right. */
export default [
  http.post('*/api/m_auth/request_otp', () => walletAnswer(null)),
  http.post('*/api/m_auth/link_account', () => {
    walletUser.isLinked = true
    return walletAnswer({ displayName: buyer.full_name, phoneNumber: buyer.phone })
  }),
]
