import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { BaseTabBar } from '@/grocery/base/ui/base-tab-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import type { JsonObject } from '@/platform/json/json-object'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { D2DTab } from './d2-d-tab'
import { type ReceiverInfo, SelfPickUpTab } from './self-pick-up-tab'

export interface ReceivedInfoArguments {
  /** Where the page opens: the buyer's addresses, or the station. */
  type: 'd2d' | 'station'
  /** The address to whose door the order would go. */
  addressIdSelected: string
  name: string
  phoneNumber: string
  receiverId: string
  stationCode: string
  /** What another station must be able to take, and when. */
  cabinetType: number
  deliveryTimestamp: string
  /** The order can only be picked up. */
  isHideD2d: boolean
  /** More parameters of the search for another station, by the names of the wire. */
  extraParams?: JsonObject
  /** The buyer has told who takes the order; the page may stay open. */
  onUserInfoUpdated: (receiver: ReceiverInfo) => void
}

export type ReceivedInfoResult =
  { kind: 'address'; addressId: string } | { kind: 'station'; stationCode: string }

/** Lets the buyer choose between a station and their own door, and who takes the order. */
export default function ReceivedInfoPage({
  type,
  addressIdSelected,
  isHideD2d,
  ...pickUp
}: ReceivedInfoArguments) {
  const tabs = useTabs(2, type === 'd2d' ? 1 : 0)
  const { index } = useBloc(tabs, { when: ({ isChanging }) => !isChanging })
  const close = useClose<ReceivedInfoResult>()
  const station = (
    <SelfPickUpTab
      {...pickUp}
      onStationSelected={(stationCode) => close({ kind: 'station', stationCode })}
      onReceiverSelected={() => close()}
    />
  )
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Thông tin nhận hàng" showBottomBorder={isHideD2d} />
      {isHideD2d ? (
        <div className="min-h-0 grow">{station}</div>
      ) : (
        <>
          <BaseTabBar
            height={40}
            titles={['Đến điểm nhận', 'Giao tận nơi']}
            selectedIndex={index}
            onTabChanged={(tab) => tabs.animateTo(tab)}
          />
          <div className="min-h-0 grow">
            <TabBarViewClone controller={tabs}>
              {[
                station,
                <D2DTab
                  key="d2d"
                  selectedAddressId={addressIdSelected}
                  onAddressSelected={(addressId) => close({ kind: 'address', addressId })}
                />,
              ]}
            </TabBarViewClone>
          </div>
        </>
      )}
    </main>
  )
}
