import type { Claim } from './claim'

export interface ClaimProgress {
  /** 1 is sent, 2 discussed with the shop, 3 decided by customer care, 4 at its end. */
  step: 1 | 2 | 3 | 4
  /** How that went; absent before the end. */
  end?: 'done' | 'unsuccessful'
  label: string
}

/** How far a claim has come. The service has its own words for it, as a rule. */
export function progressOf({ status, statusText }: Pick<Claim, 'status' | 'statusText'>): ClaimProgress {
  const progress = steps.find(([statuses]) => statuses.includes(status))?.[1] ?? sent
  return { ...progress, label: statusText || progress.label }
}

const sent: ClaimProgress = { step: 1, label: 'Gửi yêu cầu' }

const steps: [statuses: readonly number[], progress: ClaimProgress][] = [
  [[5, 6, 7, 8, 15, 16], { step: 2, label: 'Đang thỏa thuận' }],
  [[9, 10, 14], { step: 3, label: 'Đang xử lý' }],
  [[11], { step: 4, end: 'done', label: 'Hoàn tất' }],
  [[12], { step: 4, end: 'unsuccessful', label: 'Hủy' }],
  [[13], { step: 4, end: 'unsuccessful', label: 'Từ chối' }],
]
