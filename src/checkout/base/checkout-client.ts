import { Domain } from '@/common/services/domain'
import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { createClient } from '@/platform/http/client'

/** The marketplace's checkout service. It asks shops, carriers and banks, and may take minutes. */
export const checkoutClient = createClient({
  base: () => `${Domain.CHECKOUT_API_URL()}/checkout`,
  headers: () => ({ Authorization: session.user.state?.accessToken }),
  timeout: 300_000,
  around: whileBuyerStays,
})
