import { mayHaveHappened } from '../../base/client/open-answer'
import { askUser, showAlert } from '../../base/kit/show-alert'
import type { Send } from '../../base/kit/use-request'
import { walletEvents } from '../../base/session/wallet-events'
import { isCardLinked } from '../link-api'
import { LinkFlow } from '../link-flow'
import { type AccountToLink, addAccount, renameWallet } from './account-by-number'

/**
 * Links an account; answers what is wrong with its number, if that is it. Where the account bears another name than the
 * wallet, that can be taken over: `onHolder` then hears it.
 */
export async function linkByNumber(
  account: AccountToLink,
  send: Send,
  onHolder?: (name: string) => void,
): Promise<string | undefined> {
  const flow = new LinkFlow()
  const linked = {
    title: 'Thêm mới tài khoản thành công',
    message: `Bạn đã hoàn tất liên kết tài khoản ${account.bank.name} với Tirsel`,
    next: 'links',
  } as const
  const answer = await send(() => addAccount(account), { isTold: mayHaveHappened })
  if (answer && !answer.ok && mayHaveHappened(answer.failure))
    await flow.endByLookup(await isCardLinked(account.bank.id, account.number), linked)
  if (!answer?.ok) return undefined
  const { code, message = '', holder = '' } = answer.value
  if (code === 0) await flow.added()
  else if (code === 5) await flow.linked(linked)
  else if (code === 3) return message || 'Số tài khoản không đúng'
  else if (code === 4 && holder && onHolder) {
    const agrees = await askUser({
      message: `Tên chủ tài khoản không khớp với tên trên ví. Bạn có muốn đổi tên trên ví thành ${holder} không?`,
    })
    if (!agrees) return undefined
    const renamed = await send(() => renameWallet(holder))
    if (!renamed?.ok) return undefined
    walletEvents.kycChanged.send()
    onHolder(holder)
    // One new name is enough: what is refused after that has another reason.
    return linkByNumber({ ...account, holder }, send)
  } else if (code === 6)
    await showAlert({ message: `Vui lòng liên kết tài khoản ngân hàng đứng tên ${holder}` })
  else
    await showAlert({
      title: 'Không thể thêm tài khoản',
      message: message || 'Đã có lỗi xảy ra. Vui lòng thử lại',
    })
  return undefined
}
