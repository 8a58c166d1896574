/*
 * Shows at most one request to the buyer above the banners. promptFor turns the account into a
 * key, and that key picks the text, the button's label and its action from prompts. As the key is
 * worked out from the live session, the box changes or vanishes by itself when the account does.
 */
import { useState } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { verifyIdentity } from '../base/session/verify-identity'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { promptFor } from './prompt-for'

/** Asks for what the account lacks, until the buyer closes it: once for each visit to the home. */
export function HomePrompt() {
  const prompt = useBloc(walletSession, { select: ({ account }) => promptFor(account) })
  // Covers whichever prompt is due, not just the one on screen: after 'verify' is closed, a later
  // 'linkBank' stays hidden too, until the home is mounted afresh.
  const [isClosed, setIsClosed] = useState(false)
  if (!prompt || isClosed) return null
  const { text, action, open } = prompts[prompt]
  return (
    <section className="mx-16 mt-16 flex items-start gap-8 rounded-8 bg-warning-tint p-12 text-13">
      <div className="min-w-0 grow">
        <p className="text-body">{text}</p>
        <button type="button" className="-mb-12 py-12 font-medium text-wallet" onClick={() => void open()}>
          {action}
        </button>
      </div>
      <button
        type="button"
        aria-label="Đóng"
        className="-m-12 p-12 text-muted"
        onClick={() => setIsClosed(true)}
      >
        <Icon name="close" className="size-16" />
      </button>
    </section>
  )
}

/**
 * The keys must cover everything that promptFor can return, since the lookup has no fallback. Each
 * open is called without arguments and its result isn't waited for.
 */
const prompts = {
  checkIdentity: {
    text: 'Vui lòng xác thực lại căn cước công dân gắn chip để tiếp tục sử dụng ví.',
    action: 'Chứng thực ngay',
    open: verifyIdentity,
  },
  verify: {
    text: 'Vui lòng chứng thực tài khoản để sử dụng đầy đủ tính năng của ví.',
    action: 'Chứng thực ngay',
    open: () => openPage('kyc_introduction'),
  },
  linkBank: {
    text: 'Vui lòng liên kết tài khoản ngân hàng để nạp và rút tiền nhanh hơn.',
    action: 'Liên kết ngay',
    open: () => openPage('bank_linking'),
  },
}
