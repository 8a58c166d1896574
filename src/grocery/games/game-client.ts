import { BaseOGResponse } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { ogHeaders } from '@/grocery/core/og-headers'
import { createClient } from '@/platform/http/client'
import { fail, ok } from '@/platform/result/result'

/** The client of games whose answers count as successful by their status alone, with data or without. */
export const gameClient = createClient({
  base: OGConfig.OG_URL,
  headers: ogHeaders,
  timeout: 10_000,
  open(answer) {
    const { status, data } = BaseOGResponse.read(answer)
    return status === '1' ? ok(data) : fail({ kind: 'refused' } as const)
  },
})
