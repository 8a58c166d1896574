import { showToast } from '@/common/ui/toast/show-toast'
import { missions } from './missions'

/** Loads everything anew for a buyer who has asked for it: a failure is told. */
export async function refreshMissions(): Promise<void> {
  await missions.load()
  if (missions.state.hasFailed)
    showToast('Không tải lại được dữ liệu. Vui lòng thử lại!', { status: 'error' })
}
