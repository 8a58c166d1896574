import { goodsClient } from '@/common/services/goods-client'
import { or, strict } from '@/platform/json/fields'
import { SavedPassenger } from './passenger-info'

/** The travellers whom the account has saved. */
export const fetchSavedPassengers = () =>
  goodsClient.get('flight/4.0/users/passengers', { as: or(strict.rows(SavedPassenger), []) })
