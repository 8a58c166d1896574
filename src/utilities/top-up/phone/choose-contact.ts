/*
 * Fills the top-up with a number from the contacts, once the buyer has let the app read them. The
 * steps run one after another: permission, picking, then the offer to convert an old number.
 * Turning away at any of them leaves the top-up untouched.
 */
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { checkPermission, requestPermission } from '@/platform/device/permissions'
import { pickContact } from '@/platform/device/pick-contact'
import { filterPhone } from '@/platform/format/text'
import { askToConvert, convertedNumber } from './old-numbers'
import { isData, type PhoneTopUp } from './phone-top-up'

/** Takes a number from the phone's own book. */
export async function chooseContact(topUp: PhoneTopUp): Promise<void> {
  // The title joins both words, the text below it uses the first alone.
  const goods = isData(topUp.category) ? ['dung lượng', '3G/4G'] : ['tiền', 'điện thoại']
  if (!(await mayReadContacts(goods))) return
  const { phone = '', name } = (await pickContact()) ?? {}
  const number = filterPhone(phone).replace(/\D/g, '')
  if (number === '') return
  const converted = convertedNumber(number)
  // True and false are the buyer's answers, and false also stands for a number that needs no
  // converting. Undefined means that they turned away from the question.
  const isAgreed =
    converted !== undefined &&
    (await askToConvert(number, {
      yes: 'Cho phép',
      no: 'Không cho phép',
      image: 'assets/payment/info_number.png',
    }))
  if (isAgreed === undefined) return
  topUp.setNumber(isAgreed && converted ? converted : number, name)
  // Who keeps the old number has its prefix refused: 0123 for 01231234567.
  if (converted && !isAgreed) topUp.refusePrefix(number.slice(0, 4))
}

/** Lets the system ask the buyer, after it was said what for. Who has refused for good is led to the settings. */
async function mayReadContacts(goods: readonly string[]): Promise<boolean> {
  const status = await checkPermission('contacts')
  if (isAllowed(status)) return true
  const notice = {
    image: 'assets/payment/danhba.png',
    title: `Nạp ${goods.join(' ')} cho người thân & bạn bè cực nhanh`,
    content: `Ứng dụng yêu cầu quyền truy cập danh bạ để nạp ${goods[0]} nhanh chóng cho người thân, bạn bè của bạn.`,
  }
  // Here the system can still be asked, but only after the buyer has tapped the button of the
  // notice.
  if (status === 'denied') {
    const answer = await showBilvoDialog({ ...notice, singleButtonBuilder: { buttonText: 'Đã hiểu' } })
    return answer === 'single' && isAllowed(await requestPermission('contacts'))
  }
  await showBilvoDialog({
    ...notice,
    barrierDismissible: true,
    leftButtonBuilder: { buttonText: 'Bỏ qua' },
    rightButtonBuilder: { buttonText: 'Thiết lập', onClick: () => void openDeviceSettings('app') },
  })
  // False even if the settings were opened: the buyer has to start again after changing them
  // there.
  return false
}

const isAllowed = (status: string) => status === 'granted' || status === 'restricted'
