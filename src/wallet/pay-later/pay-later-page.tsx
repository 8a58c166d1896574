/*
 * Loads the buyer's pay-later account together with its employer and shows one of three views: a
 * waiting or error page while there is no good answer, an offer to register when the answer is
 * empty, or the account with at most one action. A single Fetched bloc holds the answer. It loads
 * on mount and on retry, and again when a page opened from here closes with true, so the view
 * follows what the server has after a registration or a change of limit.
 */
import { useEffect } from 'react'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { WalletFailure } from '../base/client/open-answer'
import { AwaitedPage } from '../base/kit/awaited-page'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { openPage } from '../base/wallet-pages'
import { AccountView } from './account-view'
import { fetchPayLater, type PayLater } from './pay-later-api'

const title = 'Ví trả sau'

/** The buyer's pay-later account; who has none can open one. */
export default function PayLaterPage() {
  // Each load passes its result through tellIfSessionOver before the bloc keeps it.
  const payLater = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchPayLater())))
  const { isLoading, answer } = useBloc(payLater)
  useEffect(() => void payLater.load(), [payLater])

  const register = async () => {
    if (await openPage('grelby_paylater_company')) await payLater.load()
  }
  const changeLimit = async ({ account, employer }: PayLater) => {
    // The limit page takes its bounds from the company, so without a known employer `change` is
    // undefined and no page opens.
    const change = employer && { company: employer, present: account.limit }
    if (change && (await openPage('grelby_paylater_limit', change))) await payLater.load()
  }

  if (!answer?.ok) {
    // Before the first answer there is no failure either, so the general message is passed along
    // with `isLoading`. Only a refusal shows its own message, and an empty one falls back to the
    // general text.
    const failure = answer?.failure as WalletFailure | undefined
    return (
      <AwaitedPage
        title={title}
        isLoading={isLoading}
        message={(failure?.kind === 'refused' && failure.message) || 'Đã có lỗi xảy ra. Vui lòng thử lại'}
        onRetry={() => void payLater.load()}
      />
    )
  }
  const found = answer.value
  if (!found)
    return (
      <PageFrame
        title={title}
        isLoading={isLoading}
        footer={<MainButton label="Đăng ký Ví Trả Sau" onTap={() => void register()} />}
      >
        <Offer />
      </PageFrame>
    )
  const action = actionFor(
    found,
    () => void changeLimit(found),
    () => void register(),
  )
  return (
    <PageFrame title={title} isLoading={isLoading} actions={action ? [action] : []} isStill>
      <AccountView {...found} />
    </PageFrame>
  )
}

function actionFor({ account, employer }: PayLater, change: () => void, register: () => void) {
  const button = (label: string, onTap: () => void) => (
    <button key={label} type="button" onClick={onTap} className="h-44 px-12 text-14 font-medium text-wallet">
      {label}
    </button>
  )
  // An account can be shown while the companies failed to load; `employer` is then undefined and
  // the button is left out.
  if (account.status === 1) return employer && button('Chỉnh hạn mức', change)
  return account.status === 2 ? button('Kích hoạt lại', register) : undefined
}

const Offer = () => (
  <div className="px-24 pt-40 text-center">
    <h2 className="text-20 font-bold">Mua trước, trả sau cùng Grelby</h2>
    <ol className="mt-32 flex flex-col gap-24 text-left text-14">
      {steps.map((step, at) => (
        <li key={step} className="flex items-center gap-16">
          <span className="grid size-40 shrink-0 place-items-center rounded-full bg-wallet-tint text-16 font-bold text-wallet">
            {at + 1}
          </span>
          {step}
        </li>
      ))}
    </ol>
  </div>
)

const steps = [
  'Chọn công ty nơi bạn làm việc và đăng nhập bằng tài khoản công ty.',
  'Chọn hạn mức chi tiêu hằng tháng.',
  'Đi chợ Grelby ngay, khoản chi được trừ vào lương của tháng.',
]
