import { buyerChanged } from '@/common/session/buyer'
import { rootNavigator } from '@/platform/navigation/navigator'
import { linkTo } from './frame/addresses'
import { linkDestination } from './frame/link-destination'
import { openPageAlone } from './utility-pages'

/** Leaves no page of another buyer open: orders, card codes and filled-in forms go with them. */
export default function startBase(): void {
  buyerChanged.listen(() => {
    const { address } = rootNavigator.state.findLast((route) => route.address !== undefined) ?? {}
    if (address !== undefined && linkDestination(address))
      void openPageAlone('utilitiesHome', {}, { address: linkTo('tien-ich/') })
  })
}
