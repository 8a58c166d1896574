/*
 * Lists the devices of the account in one scrolling view and marks the present one. The page owns
 * a PagedList that gets everything from fetchDevices in a single request, and PagedListView draws
 * each item as a DeviceRow. The rows keep the order that fetchDevices builds.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { PageFrame } from '../base/kit/page-frame'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { type Device, fetchDevices } from './home-api'
import { WalletSign } from './wallet-sign'

/** Where the account is signed in, or was. */
export default function DevicesPage() {
  const devices = useOwnBloc(
    () =>
      new PagedList({
        // Takes no page number, since the whole list comes at once. The answer passes through
        // tellIfSessionOver first, and the list gets what that returns.
        fetch: async () => tellIfSessionOver(await fetchDevices()),
        itemsOf: (all) => all,
        // There is no second page to ask for: fetch ignores its position, so another call would
        // only request the same devices again.
        hasMore: () => false,
      }),
  )
  return (
    <PageFrame title="Thiết bị và vị trí truy cập" isStill>
      <div className="flex h-full flex-col">
        <p className="shrink-0 bg-wallet-tint px-16 py-12 text-13 text-body">
          Các thiết bị hoạt động trên tài khoản của bạn trong 28 ngày qua hoặc hiện đang đăng nhập
        </p>
        <div className="min-h-0 grow">
          <PagedListView
            list={devices}
            label="Thiết bị"
            empty={
              <p className="p-32 text-center text-14 text-muted">
                Bạn không có lịch sử đăng nhập trên thiết bị nào
              </p>
            }
          >
            {(device) => <DeviceRow {...device} />}
          </PagedListView>
        </div>
      </div>
    </PageFrame>
  )
}

const DeviceRow = ({ os, ip, updatedAt, isCurrent }: Device) => (
  <article className="mx-16 flex items-center gap-12 border-line border-b py-12">
    <WalletSign name={phones.has(os?.name ?? '') ? 'card' : 'devices'} className="size-28 text-wallet" />
    <div className="min-w-0 grow">
      <h2 className="truncate text-14 font-medium">{os?.name}</h2>
      <p className="truncate text-13 text-muted">{ip}</p>
    </div>
    <p className={`text-12 ${isCurrent ? 'text-success' : 'text-muted'}`}>
      {isCurrent ? 'Thiết bị hiện tại' : updatedAt}
    </p>
  </article>
)

/**
 * Names must match exactly, case included: 'iOS' gives the 'card' sign, 'ios' would give
 * 'devices', as does a device without a name. The entry with brackets is one literal name, not a
 * pattern.
 */
const phones = new Set(['Android', 'iOS', 'Windows [Phone/Mobile]'])
