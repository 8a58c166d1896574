import { phoneValidator, type Validator } from '@/common/ui/input/validators'
import { isNotEmpty } from '@/platform/format/empty'

export interface DeliveryContactField {
  key: string
  label: string
  hint: string
  errorText: string
  isValid: Validator
  /** Typed by hand, with the keyboard for it; the others are chosen from a list. */
  keyboard?: 'text' | 'tel'
  maxLength?: number
  icon: 'clear' | 'arrow' | 'pin'
}

/** Who gets a delivery of water or gas, and where: the fields of its form, in their order. */
export function deliveryContactFields(
  phonePrefixes?: ReadonlyMap<string, string>,
): readonly DeliveryContactField[] {
  return [
    {
      key: 'contactName',
      label: 'Tên người nhận',
      hint: 'Nhập họ & tên người nhận',
      errorText: 'Tên không hợp lệ',
      isValid: isNotEmpty,
      keyboard: 'text',
      icon: 'clear',
    },
    {
      key: 'contactPhoneNumber',
      label: 'Số điện thoại',
      hint: 'SĐT nhận hàng',
      errorText: 'SĐT Không hợp lệ',
      isValid: phoneValidator(phonePrefixes),
      keyboard: 'tel',
      maxLength: 10,
      icon: 'clear',
    },
    chosen('request_key_province', 'Tỉnh/Thành phố'),
    chosen('request_key_district', 'Quận/Huyện'),
    chosen('request_key_ward', 'Phường/Xã'),
    {
      key: 'contactAddress',
      label: 'Địa chỉ cụ thể',
      hint: 'Số nhà, đường',
      errorText: 'Địa chỉ không hợp lệ',
      isValid: isNotEmpty,
      keyboard: 'text',
      icon: 'pin',
    },
  ]
}

function chosen(key: string, label: string): DeliveryContactField {
  return { key, label, hint: 'Chọn', errorText: `Chọn ${label}`, isValid: isNotEmpty, icon: 'arrow' }
}
