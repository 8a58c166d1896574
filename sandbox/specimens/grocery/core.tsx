/*
 * Draws the waiting page in a framed box, with and without a way back, and a resource image whose
 * name the pack lacks.
 */
import { WaitingPage } from '@/grocery/base/core/waiting-page'
import { ResourceImage } from '@/grocery/base/resources/resource-image'

export default {
  WaitingPage: (
    <div className="h-200 border border-line">
      <WaitingPage />
    </div>
  ),
  'WaitingPage, with a way back': (
    <div className="h-200 border border-line">
      <WaitingPage onBack={() => {}} />
    </div>
  ),
  'ResourceImage, not in the pack': <ResourceImage name="wheel_spin.png" width={96} height={96} />,
}
