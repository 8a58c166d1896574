/*
 * Maps a money status to its text, colour class and icon. Being a `Record` over `MoneyStatus`, it
 * fails to compile when a status lacks its look.
 */
import type { Status } from '@/common/ui/kit/status-icon'
import type { MoneyStatus } from '../../../base/results/money-end'

interface StatusLook {
  text: string
  color: string
  icon: Status
}

/** How a station's transactions tell their status. */
export const statusLooks: Record<MoneyStatus, StatusLook> = {
  success: { text: 'Thành công', color: 'text-success', icon: 'success' },
  unknown: { text: 'Đang xử lý', color: 'text-[#f69800]', icon: 'waiting' },
  failure: { text: 'Thất bại', color: 'text-brand', icon: 'error' },
}
