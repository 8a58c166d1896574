import { useState } from 'react'
import { showToast } from '@/common/ui/toast/show-toast'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'
import { mayHaveHappened } from '../base/client/open-answer'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { showAlert } from '../base/kit/show-alert'
import { useRequest } from '../base/kit/use-request'
import { fetchPayLaterAccount } from '../base/pay-later-account'
import { limitsOf } from './limits'
import type { LimitToChoose } from './pages'
import { changeLimit, openAccount } from './pay-later-api'

/** How much may be spent in a month: opens an account with that limit, or changes it. */
export default function LimitPage({ company, proof, present }: LimitToChoose) {
  const close = useClose<boolean>()
  const { isLoading, send } = useRequest()
  const { min, max, step, proposed } = limitsOf(company, present)
  const [limit, setLimit] = useState(proposed)

  const confirm = async () => {
    const answer = await send(
      () => (proof ? openAccount(limit, company, proof) : changeLimit(limit, company)),
      { isTold: mayHaveHappened },
    )
    if (!answer || (!answer.ok && !mayHaveHappened(answer.failure))) return
    if (answer.ok || (await isDone()))
      showToast(proof ? 'Đăng ký Ví Trả Sau thành công' : 'Đã thay đổi hạn mức')
    else await showAlert({ message: 'Chưa nhận được kết quả. Bạn vui lòng xem lại Ví Trả Sau sau ít phút' })
    close(true)
  }
  /** It may have been done though no answer came: the account tells. */
  const isDone = async () => {
    const found = await send(fetchPayLaterAccount, { isTold: () => true })
    const account = found?.ok ? found.value : undefined
    return proof ? account?.status === 1 : account?.limit === limit
  }
  return (
    <PageFrame
      title={proof ? 'Chọn hạn mức' : 'Chỉnh hạn mức'}
      isLoading={isLoading}
      footer={
        <MainButton label="Xác nhận" isDisabled={!proof && limit === present} onTap={() => void confirm()} />
      }
    >
      <div className="px-16 pt-40 text-center">
        <p className="text-14 text-muted">Hạn mức hằng tháng</p>
        <output className="mt-8 block text-28 font-bold">{formatCurrencyD(limit)}</output>
        <input
          type="range"
          aria-label="Hạn mức hằng tháng"
          aria-valuetext={formatCurrencyD(limit)}
          className="mt-32 h-44 w-full accent-wallet"
          {...{ min, max, step }}
          value={limit}
          onChange={({ target }) => setLimit(Number(target.value))}
        />
        <p className="flex justify-between text-13 text-muted">
          <span>{formatCurrencyD(min)}</span>
          <span>{formatCurrencyD(max)}</span>
        </p>
      </div>
    </PageFrame>
  )
}
