import { bool, list, one, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { getBaseUrlParams } from './chosen-station'
import { freshPosition } from './fresh-position'
import { groceryClient } from './grocery-client'
import { GroceryStation } from './grocery-station'
import type { Notice } from './notices'

/** A short notice of the server's; it is shown when it has a title or a description. */
export const SnackBarEntity = record({
  type: noticeType(),
  title: text(),
  description: text(),
  duration: text(),
})
export type SnackBarEntity = Of<typeof SnackBarEntity>

export const hasNotice = ({ title, description }: SnackBarEntity): boolean =>
  title !== '' || description !== ''

const ChangedStationEntity = record({
  label: text(),
  isSelected: bool('is_selected'),
  message: one(
    record({
      type: noticeType(),
      title: text(),
      description: text(),
    }),
  ),
  station: one(GroceryStation),
})

/** The stations among which a buyer chooses who followed a link of another station. */
export const ChangedStationBottomSheet = record({
  title: text(),
  stations: list(ChangedStationEntity),
  buttons: list(record({ type: text(), text: text(), action: text() }), 'action_buttons'),
})
export type ChangedStationBottomSheet = Of<typeof ChangedStationBottomSheet>

export const ChangedStationInfo = record({
  bottomSheet: one(ChangedStationBottomSheet, 'bottom_sheet'),
  snackBar: one(SnackBarEntity, 'notification'),
  station: one(GroceryStation),
})
export type ChangedStationInfo = Of<typeof ChangedStationInfo>

/** Asks what it means for the buyer to shop from the station of a link. */
export async function changeStation(urlStationCode: string, urlParams: string) {
  const query = {
    ...getBaseUrlParams(),
    url_station_code: urlStationCode,
    url_params: urlParams,
    ...(await freshPosition()),
  }
  return groceryClient.get('/qestras/station-change', { query, as: ChangedStationInfo })
}

/** Exactly one of the four; anything else informs. */
function noticeType(): Field<Notice['type']> {
  return {
    read: (value) => (value === 'warning' || value === 'error' || value === 'success' ? value : 'info'),
    write: (value) => value,
  }
}
