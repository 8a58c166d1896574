import type { Status } from '@/common/ui/kit/status-icon'

/** How a voucher's message looks. One that can't be used here only informs. */
export function messageLook(typeMessage: string, isDisable: boolean): { status?: Status; ground: string } {
  if (isDisable || typeMessage === 'info') return { status: 'information', ground: 'bg-info-tint' }
  if (typeMessage === 'warning' || typeMessage === 'error')
    return { status: typeMessage, ground: 'bg-[#fdede2]' }
  return { ground: 'bg-info-tint' }
}
