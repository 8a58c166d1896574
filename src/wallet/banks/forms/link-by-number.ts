import { askUser, showAlert } from '../../base/kit/show-alert'
import type { Send } from '../../base/kit/use-request'
import { endLink } from '../link-end'
import { type AccountToLink, addAccount } from './account-by-number'

/** Links an account; answers what is wrong with its number, if that is it. */
export async function linkByNumber(
  account: AccountToLink,
  send: Send,
  onHolder: (name: string) => void,
): Promise<string | undefined> {
  const answer = await send(() => addAccount(account))
  if (!answer?.ok) return undefined
  const { code, message = '', holder = '' } = answer.value
  if (code === 0 || code === 5) {
    const name = account.bank.name
    await endLink({
      message: `Bạn đã hoàn tất liên kết tài khoản ${name} với Tirsel. Nạp tiền vào ví để tiếp tục trải nghiệm mua sắm`,
    })
  } else if (code === 3) return message || 'Số tài khoản không đúng'
  else if (code === 4 && holder !== account.holder) {
    const agrees = await askUser({
      message: `Tên chủ tài khoản không khớp với tên trên ví. Bạn có muốn đổi tên trên ví thành ${holder} không?`,
    })
    if (!agrees) return undefined
    onHolder(holder)
    return linkByNumber({ ...account, holder }, send, onHolder)
  } else if (code === 6)
    await showAlert({ message: `Vui lòng liên kết tài khoản ngân hàng đứng tên ${holder}` })
  else await showAlert({ message: message || 'Đã có lỗi xảy ra. Vui lòng thử lại' })
  return undefined
}
