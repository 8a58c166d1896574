import { bool, list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { hasNotice, SnackBarEntity } from '../core/change-station'
import { GroceryStation } from '../core/grocery-station'

/** `action` is "continue_shopping", "change_station", "select_station" or something newer; `type` may be "primary". */
const ButtonInfo = record({ text: text(), action: text(), type: text() })
export type ButtonInfo = Of<typeof ButtonInfo>

/** Says that the buyer's station can't serve, and what can be done. */
export const ValidationStation = record({
  title: text(),
  description: text(),
  buttons: list(ButtonInfo, 'action_buttons'),
  recommendedStations: list(GroceryStation, 'recommended_stations'),
  isShow: bool('is_show'),
  isActive: bool('is_active'),
})
export type ValidationStation = Of<typeof ValidationStation>

/** What the server thinks of the station that the buyer shops from. */
export const StationVerdict = record({
  snackBar: one(SnackBarEntity, 'notification'),
  /** The station to which the buyer is to be moved, if it is valid. */
  station: one(GroceryStation, 'sync_station'),
  validationStation: one(ValidationStation, 'validated_station_info'),
})
export type StationVerdict = Of<typeof StationVerdict>

/** Closed for now, so that the buyer may shop on; a station that is closed for good leaves no choice. */
export const isTemporary = ({ buttons }: ValidationStation): boolean => buttons.length >= 2

/** Whether there is something to tell the buyer. */
export const isShow = ({ validationStation, snackBar }: StationVerdict): boolean =>
  validationStation.isShow || hasNotice(snackBar)

export const isShowPermanentOffBottomSheet = ({ validationStation }: StationVerdict): boolean =>
  validationStation.isShow && !isTemporary(validationStation)
