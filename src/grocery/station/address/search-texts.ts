/*
 * Builds the texts that address the buyer by gender, as functions so that the wording is worked
 * out at each call and not once at loading.
 */
import { gender, genderTitle } from '@/grocery/base/core/grocery-shared'

export const searchAddressHintText = (): string => `Nhập địa chỉ của ${genderTitle()}`

export const stationTipText = (): string => `Mới! ${gender()} có thể tìm kiếm điểm nhận hàng theo tên.`
