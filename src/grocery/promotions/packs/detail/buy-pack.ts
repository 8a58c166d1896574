import { isLogin, login } from '@/grocery/base/core/buyer'
import { stationCode } from '@/grocery/base/core/chosen-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { showCartPopUpActionsDialog } from '@/grocery/base/dialogs/show-cart-pop-up-actions-dialog'
import { openPage, replacePage } from '@/grocery/base/grocery-pages'
import { trackPackageDetailOpenCalendar } from '@/grocery/base/tracking/membership-package-events'
import type { EconomyPackDetail } from '../economy-pack-detail'
import { type EconomyPackDetailBloc, offerOf } from './economy-pack-detail-bloc'

/** Leads to the days of the deliveries and on to the checkout, once buyer and station are known. */
export async function buyPack(bloc: EconomyPackDetailBloc, pack: EconomyPackDetail): Promise<void> {
  trackPackageDetailOpenCalendar(offerOf(bloc, pack))
  if (isLogin()) return goOn(bloc, pack)
  if (!(await login())) return
  pubSub.refreshEconomyPackList.send()
  // It may look different to this buyer.
  const own = await bloc.load()
  if (own && !own.stopSellingPopup.isShow) await goOn(bloc, own)
}

async function goOn(bloc: EconomyPackDetailBloc, pack: EconomyPackDetail): Promise<void> {
  const { purchaseErrorMessage, stationPopup, stationParams } = pack
  if (purchaseErrorMessage) return bloc.showMessage(purchaseErrorMessage)
  if (stationPopup.actions.length > 0) return settleStation(bloc, pack)
  if (stationCode()) return chooseDates(bloc, pack)
  const choice = await openPage('detectLocation', {
    isChangeStationFlow: true,
    extraParams: { extra_queries: stationParams },
  })
  if (choice?.isStationChanged) chooseDates(bloc, pack)
}

async function settleStation(bloc: EconomyPackDetailBloc, pack: EconomyPackDetail): Promise<void> {
  const action = await showCartPopUpActionsDialog(pack.stationPopup)
  if (action?.value === 'go-to-checkout') return chooseDates(bloc, pack)
  if (action?.value !== 'change-station') return
  const { cabinetType, deliveryTime } = action.metadata ?? {}
  const isChosen = await openPage('FilterStationListPage', {
    ...(cabinetType && { cabinetType }),
    ...(deliveryTime && { deliveryTimestamp: deliveryTime }),
  })
  if (!isChosen) return
  void bloc.load()
  chooseDates(bloc, pack)
}

function chooseDates(bloc: EconomyPackDetailBloc, { id, orderNumber }: EconomyPackDetail): void {
  const { leadTimeList, sourcePageId } = bloc
  void openPage('ogPickReceivingDate', {
    packageId: id,
    orderNumber,
    leadTimeList,
    sourcePageId,
    onConfirmed: (dates) => {
      bloc.leadTimeList = dates.leadTimeList
      void replacePage('ogPackageCheckout', dates)
    },
  })
}
