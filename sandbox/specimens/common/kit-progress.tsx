/*
 * Shows the progress bar at both ends of its range, 0 and 1, and at 0.6 between them.
 */
import { RoundedLinearProgressIndicator } from '@/common/ui/kit/rounded-linear-progress-indicator'

export default {
  RoundedLinearProgressIndicator: (
    <div className="flex flex-col gap-12">
      <RoundedLinearProgressIndicator value={0} />
      <RoundedLinearProgressIndicator value={0.6} />
      <RoundedLinearProgressIndicator value={1} />
    </div>
  ),
}
