/** The colour in which the state of a request is told. */
export function requestColor(status: string | undefined): string {
  if (status === 'inprogress') return '#8179c9'
  if (status === 'completed') return 'var(--color-success)'
  return status === 'closed' || status === 'failed' ? 'var(--color-primary)' : '#ff5223'
}

/** Whether the buyer can still take a request back. */
export const canClose = (status: string | undefined): boolean =>
  !['closed', 'failed', 'inprogress'].includes(status ?? '')
