import type { ComponentType } from 'react'
import { Cubit } from '@/platform/state/cubit'

/**
 * What other features show after an order. One that isn't there counts as having nothing to show; a feature adds its own
 * in its `start.ts`.
 */
export const resultServices = new Cubit<{
  /** Banners for a page, one beside the other. */
  SliderBanner?: ComponentType<{ pageId: string }>
}>({})
