import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { Avatar } from '@/common/ui/kit/avatar'
import { localDateText } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { Details } from '../base/kit/receipt'
import { walletLaunch } from '../base/session/wallet-launch'
import { openPage } from '../base/wallet-pages'
import { MovementRow } from './movement-row'
import { contentOf, fetchMovements, type Movement, type PayLater } from './pay-later-api'

/** How much can still be spent, and what was. */
export function AccountView({ account, employer }: PayLater) {
  const avatarUrl = useBloc(walletLaunch, { select: (launch) => launch.avatarUrl })
  const movements = useOwnBloc(
    () => new PagedList({ fetch: fetchMovements, itemsOf: ({ movements }) => movements, idOf: contentOf }),
  )
  const { fullName = '', status, companyName, usedThisMonth, available } = account
  const badge = status === 1 ? undefined : status === 0 ? 'Tạm khóa' : 'Đã đóng'
  return (
    <div className="flex h-full flex-col">
      <section className="m-16 shrink-0 rounded-10 bg-wallet-tint p-16" aria-label="Tài khoản trả sau">
        <div className="mb-16 flex items-center gap-12">
          <Avatar name={fullName} imageUrl={avatarUrl} />
          <div className="min-w-0 grow">
            <h2 className="truncate text-16 font-bold">{fullName}</h2>
            {status !== 2 && <p className="truncate text-13 text-muted">{companyName}</p>}
          </div>
          {badge && <span className="rounded-8 bg-error px-8 py-4 text-12 text-white">{badge}</span>}
        </div>
        <Details
          rows={[
            { label: 'Số tiền dùng tháng này', value: formatCurrencyD(usedThisMonth ?? 0) },
            { label: 'Hạn mức còn lại', value: formatCurrencyD(available ?? 0) },
            { label: 'Ngày sao kê', value: statementDay(status, employer?.statementDate) },
          ]}
        />
      </section>
      <div className="flex shrink-0 items-center justify-between border-surface border-t-8 pl-16">
        <h2 className="text-16 font-bold">Giao dịch</h2>
        <button
          type="button"
          onClick={() => void openPage('grelby_paylater_statements', { company: employer })}
          className="h-48 px-16 text-14 font-medium text-wallet"
        >
          Lịch sử sao kê
        </button>
      </div>
      <div className="min-h-0 grow">
        <PagedListView
          list={movements}
          label="Giao dịch trả sau"
          empty={<p className="p-32 text-center text-14 text-muted">Bạn chưa có giao dịch nào</p>}
        >
          {(movement) => <MovementRow {...movement} title={titleOf(movement)} />}
        </PagedListView>
      </div>
    </div>
  )
}

function statementDay(status: number | undefined, date: string | undefined): string {
  if (status === 0) return 'Không áp dụng do tài khoản tạm khóa.'
  if (status === 2) return 'Không áp dụng do tài khoản đã đóng.'
  return localDateText(DateTime.parse(date))
}

function titleOf({ type, orderCode = '' }: Movement): string {
  switch (type) {
    case 2:
      return `Thanh toán đơn hàng ${orderCode}`
    case 3:
      return `Hoàn tiền đơn hàng ${orderCode}`
    case 6:
      return 'Thanh toán dư nợ'
    case 7:
      return 'Rút tiền theo yêu cầu'
    default:
      return ''
  }
}
