import type { ComponentType } from 'react'
import { Cubit } from '@/platform/state/cubit'

export interface ClaimInfoProps {
  /** The claim as the server sends it, in JSON. */
  claimInfo: string
  /** How the order was paid. */
  paymentInfo: { fullName: string; logo: string } | undefined
}

/** What customer care shows of an order's claim. Until it is there, the order's page does without. */
export const incidentViews = new Cubit<{ ClaimInfoWidget?: ComponentType<ClaimInfoProps> }>({})
