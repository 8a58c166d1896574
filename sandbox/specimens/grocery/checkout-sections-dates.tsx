/*
 * Opens the date picker with the dates chosen last time and prints the list it returns, so a
 * second opening shows whether the choice was kept.
 */
import { useState } from 'react'
import { openPage } from '@/grocery/base/grocery-pages'

function ReceivingDates() {
  const [chosen, setChosen] = useState<readonly number[]>([])
  const open = async () => {
    // Closing the picker without a result leaves `dates` empty, and the earlier choice stands.
    const dates = await openPage('ogPickReceivingDate', { packageId: 'goi-trung-sua', leadTimeList: chosen })
    if (dates) setChosen(dates.leadTimeList)
  }
  return (
    <div className="flex flex-col items-start gap-8">
      <button type="button" onClick={open} className="text-info">
        Chọn ngày nhận hàng
      </button>
      <code className="text-12">lead_time_list: {JSON.stringify(chosen)}</code>
    </div>
  )
}

export default { 'Receiving dates, kept for the next opening': <ReceivingDates /> }
