import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'

export interface InvoiceRequest {
  category: string
  /** The service's own id of what was bought. */
  serviceId: string
  taxCode: string
  name: string
  address: string
  email: string
}

/** Asks for the invoice of a paid order. */
export async function requestInvoice(request: InvoiceRequest) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.post('rqm/v5/request/invoice', { ...request }, { headers: { Authorization } })
}
