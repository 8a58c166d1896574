import { ogClient } from '@/grocery/core/og-client'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { ProgramDetailEntity } from '@/grocery/shared/programme/program-detail-entity'
import type { JsonObject } from '@/platform/json/json-object'

/** A programme of the grocery; the parameters of the link that led to it choose which one. */
export const fetchProgramDetail = (parameters: JsonObject) =>
  ogClient.get('/program/detail/event', {
    query: { ...parameters, ...getBaseUrlParams() },
    as: ProgramDetailEntity,
  })
