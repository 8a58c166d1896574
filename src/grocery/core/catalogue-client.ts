import { createClient } from '@/platform/http/client'
import { fail, ok } from '@/platform/result/result'
import { BaseOGResponse, type OGRefusal } from './og-client'
import { OGConfig } from './og-config'
import { ogHeaders } from './og-headers'

/** For the services that list products: their status alone tells of success, and there may be no data. */
export const catalogueClient = createClient<OGRefusal>({
  base: OGConfig.OG_URL_V2,
  headers: ogHeaders,
  timeout: 10_000,
  open(answer) {
    const envelope = BaseOGResponse.read(answer)
    const { status, code, message, data } = envelope
    return status === '1'
      ? ok(data)
      : fail({ kind: 'refused', code: String(code), message, answer, envelope })
  },
})
