import { zorvoUserManager } from '@/common/session/zorvo-user-manager'
import { reportError } from '@/platform/report/report-error'
import { pause } from '@/platform/time/timer'

/** Some pages are the buyer's own. The app mostly answers at once; without an answer the page is everybody's. */
export async function awaitBuyer(): Promise<void> {
  const late = pause(2000)
  await Promise.race([zorvoUserManager.takeOverUser(), late]).catch(reportError)
}
