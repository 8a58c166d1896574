import { getLocalConfig } from '@/common/payment/config-api'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'

interface Answers {
  yes: string
  no: string
  image: string
}

/** The number by which an old one is reached since 2018; nothing when it isn't known. */
export function convertedNumber(number: string): string | undefined {
  const prefix = getLocalConfig().newPhoneConversion?.get(number.slice(0, 4))
  return prefix && prefix + number.slice(4)
}

/** Asks whether an old number is to be converted. Nothing is answered when the buyer turns away. */
export async function askToConvert(
  number: string,
  { yes, no, image }: Answers,
): Promise<boolean | undefined> {
  const old = number.slice(0, 4)
  const now = getLocalConfig().newPhoneConversion?.get(old) ?? ''
  const answer = await showBilvoDialog({
    image,
    title: `Không thể nạp tiền cho đầu số cũ (${old})`,
    content: `Bạn có muốn đổi đầu số ${old} sang ${now} cho số điện thoại này?`,
    barrierDismissible: true,
    leftButtonBuilder: { buttonText: no },
    rightButtonBuilder: { buttonText: yes },
  })
  return answer && answer === 'right'
}
