import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { ProgramDetail } from '@/grocery/base/programme/program-detail'
import type { JsonObject } from '@/platform/json/json-object'

/** A programme of the grocery; the parameters of the link that led to it choose which one. */
export const fetchProgramDetail = (parameters: JsonObject) =>
  groceryClient.get('/program/detail/event', {
    query: { ...parameters, ...getBaseUrlParams() },
    as: ProgramDetail,
  })
