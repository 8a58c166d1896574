import { useEffect } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useClose, useLifecycle } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { WaitingDots } from '../base/kit/loading-marks'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { balanceOf } from '../base/session/wallet-profile'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { SourceLine } from './source-line'
import { type BillSource, fetchSources } from './sources'

/** The wallet and the linked cards and accounts, one of which is to pay. */
export default function SourcePage({ amount, chosen }: { amount: number; chosen: BillSource }) {
  const close = useClose<BillSource>()
  const balance = useBloc(walletSession, { select: ({ profile }) => balanceOf(profile) })
  const sources = useOwnBloc(() => new Fetched(() => fetchSources(amount)))
  const { isLoading, answer } = useBloc(sources)
  useEffect(() => void sources.load(), [sources])
  // Another may have been linked meanwhile.
  useLifecycle({ onResume: () => void sources.load() })

  const add = () => void openPage('choose_bank')
  const all: readonly BillSource[] = [{ type: 'wallet' }, ...(answer?.ok ? answer.value : [])]
  return (
    <PageFrame
      title="Chọn phương thức thanh toán"
      footer={<MainButton label="Thêm phương thức thanh toán" onTap={add} />}
    >
      <ul className="border-surface border-t-4" aria-label="Phương thức thanh toán">
        {all.map((source) => (
          <li key={keyOf(source)}>
            <button
              type="button"
              aria-pressed={keyOf(source) === keyOf(chosen)}
              onClick={() => close(source)}
              className="group flex min-h-76 w-full items-center border-line border-b px-16 text-left active:bg-surface"
            >
              <span className="min-w-0 grow">
                <SourceLine source={source} balance={balance} waiting="Không lấy được số dư" />
              </span>
              <Icon name="check" className="hidden size-20 text-wallet group-aria-pressed:block" />
            </button>
          </li>
        ))}
      </ul>
      {!answer?.ok &&
        (isLoading ? (
          <div className="flex h-76 items-center justify-center">
            <WaitingDots />
          </div>
        ) : (
          <ErrorLoadingPage onRetry={() => void sources.load()} />
        ))}
    </PageFrame>
  )
}

const keyOf = (source: BillSource): string =>
  source.type === 'wallet' ? source.type : `${source.type} ${source.card.id}`
