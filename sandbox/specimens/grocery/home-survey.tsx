/*
 * Opens the home's survey as an offer or on request, and can store the record of three closings to
 * see what the offer does after them. The buttons share that record through buyerPreferences, so
 * the order in which they are pressed matters.
 */
import { buyerPreferences } from '@/common/session/buyer'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { showSurvey } from '@/grocery/home/survey/show-survey'
import { buyer } from '../../host-state'

// Runs at import, so the buyer is in the session before any button can be pressed.
session.user.update(UserInfo.read(buyer))

export default {
  'Survey: offered, until it was closed on three days; asked for': (
    <div className="flex flex-wrap gap-8">
      <Button onClick={() => showSurvey({ isOpenSurvey: false })}>Được mời</Button>
      <Button onClick={() => showSurvey({ isOpenSurvey: true })}>Tự mở</Button>
      <Button onClick={closeOnThreeDays}>Đã đóng ba ngày</Button>
    </div>
  ),
}

function closeOnThreeDays() {
  // Gives '2026-01-01T00:00:00.000' to '2026-01-03T00:00:00.000'. The fixed 0 before the day holds
  // only for one digit.
  const days = [1, 2, 3].map((day) => `2026-01-0${day}T00:00:00.000`)
  // The dates are filed under the quarter they fall in, '2026-Q1', so days and key must be changed
  // together.
  buyerPreferences.set('did_closed_nps_bottom_sheet_data', { '2026-Q1': days })
}

function Button({ onClick, children }: { onClick: () => unknown; children: string }) {
  return (
    <button
      type="button"
      className="h-36 rounded-4 border border-line-strong px-12 text-14"
      onClick={() => void onClick()}
    >
      {children}
    </button>
  )
}
