import type { MetaDataEntity } from './meta-data-entity'

const metaDataBySlotId = new Map<string, MetaDataEntity>()
let currentSlotId = ''

/** How the slot that the flash sale's page shows can be shared. The lists of products bring it, each for its slot. */
export const flashSaleShareLink = {
  /** The page has turned to another slot. */
  show(slotId: string): void {
    currentSlotId = slotId
  },
  updateMetaData(slotId: string, metaData: MetaDataEntity): void {
    metaDataBySlotId.set(slotId, metaData)
  },
  getCurrentMetaData: (): MetaDataEntity | undefined => metaDataBySlotId.get(currentSlotId),
  getCurrentShareLink: (): string => metaDataBySlotId.get(currentSlotId)?.shareLink ?? '',
  /** The page was closed. */
  clear(): void {
    currentSlotId = ''
    metaDataBySlotId.clear()
  },
}
