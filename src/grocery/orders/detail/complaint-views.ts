import type { ComponentType } from 'react'
import { Cubit } from '@/platform/state/cubit'
import type { OrderDetailEntity } from './order-detail-entity'

export interface WidgetComplaintProps {
  order: OrderDetailEntity
  /** The buyer begins to complain, and isn't to be asked for a rating now. */
  onOpen: () => void
}

/** Where the order's page lets the buyer complain. Until customer care adds it in its `start.ts`, the page does without. */
export const complaintViews = new Cubit<{ WidgetComplaint?: ComponentType<WidgetComplaintProps> }>({})
