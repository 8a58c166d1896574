/*
 * Answers for the wallet in two steps, a token and then the profile, both from fixed data.
 */
import { HttpResponse, http } from 'msw'

/** The buyer's e-wallet, which is linked. */
export default [
  http.get('*/statistics/auth/get_token', ({ request }) => {
    // Only the header's presence counts, not its value. Without it the answer is an error inside a
    // normal response.
    const account = request.headers.get('Authorization')
    return HttpResponse.json(
      account ? { error: false, isLinked: true, token: 'merchant', userToken: 'wallet' } : { error: true },
    )
  }),
  http.get('*/statistics/users/info', () =>
    HttpResponse.json({
      error: { status: 1 },
      data: {
        linked: true,
        profile: {
          _id: '100200',
          phoneNumber: '0901234567',
          displayName: 'Trần Mai',
          email: 'mai@thu.example',
          walletAccount: { accountId: 700_100, amount: 1_250_000, total_amount: 1_250_000 },
          defaultTelco: 'viettel',
        },
      },
    }),
  ),
]
