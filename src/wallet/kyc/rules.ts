import { isPersonName, plain } from '../base/kit/person-rules'

export const isLicenceNumber = (text: string): boolean => /^[a-zđ\d\s{}\-\\/]{1,20}$/i.test(plain(text))

export const isFirmName = (text: string): boolean =>
  /^[a-zđ\d\s{}'_\-.&+%:,();\\/`‘’“”]{1,100}$/i.test(plain(text.replaceAll('"', '')))

/** What is wrong with a text, or nothing; empty ones are still to be typed. */
const fault = (isRight: (text: string) => boolean, message: string) => (text: string) =>
  text === '' || isRight(text) ? undefined : message

export const faultIn = {
  personName: fault(isPersonName, 'Họ tên phải lớn hơn 3 ký tự và không chứa ký tự đặc biệt'),
  firmName: fault(isFirmName, 'Tên doanh nghiệp không được quá 100 ký tự và không gồm các ký tự đặc biệt'),
  licence: fault(isLicenceNumber, 'Giấy phép kinh doanh không được quá 20 ký tự và không gồm ký tự đặc biệt'),
  taxCode: fault(
    (text) => /^(\d{10}|\d{13})$/.test(text),
    'Mã số thuế chỉ chứa chữ số, dài 10 hoặc 13 ký tự số',
  ),
  phone: fault((text) => text.length >= 8 && text.length <= 12, 'Vui lòng nhập số điện thoại hợp lệ'),
  /** The only one that tells of an empty text. */
  identityNumber: (text: string) =>
    text === '' ? 'Số CMND/Hộ chiếu không được để trống và ít hơn 30 ký tự' : undefined,
}

/** What the wallet knew before may be longer than what can be typed. */
const tooLong = (most: number, message: string) => (text: string) =>
  text.length > most ? message : undefined

export const tooLongPlace = tooLong(200, 'Nơi cấp không được quá 200 ký tự')
export const tooLongAddress = tooLong(60, 'Địa chỉ không được quá 60 ký tự')
