import { openPage, replacePage } from '@/grocery/base/grocery-pages'
import { isJsonObject } from '@/platform/json/json-object'
import type { Route } from '@/platform/navigation/route'

/** Lets the buyer look for another station, in place of the `old` page if there is one; true when they took one. */
export async function goToStationsPage({ old }: { old?: Route } = {}): Promise<boolean> {
  const args = { isChangeStationFlow: true }
  const result = await (old ? replacePage('detectLocation', args, { old }) : openPage('detectLocation', args))
  return isJsonObject(result) && result.isStationChanged === true
}
