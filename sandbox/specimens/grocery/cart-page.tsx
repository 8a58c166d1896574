/*
 * Prepares a cart and opens the cart page on it, then prints the name and arguments of the page on
 * top of the root navigator. Each button names an entry of `carts` and whether the buyer is signed
 * in. `open` first sets up the host and the session, then empties and refills the cart, and
 * navigates last, so the page never starts on a half-prepared cart. Three more buttons change the
 * network or make the cart merge fail once.
 */
import { isValidElement } from 'react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { clearProductsSelected, savedCart } from '@/grocery/base/cart/saved-cart'
import { openPage } from '@/grocery/base/grocery-pages'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBloc } from '@/platform/state/use-bloc'
import { findGoods, quantitiesInCart } from '../../answers/grocery/goods'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { buyer, hostState } from '../../host-state'
import { SpecimenButton } from '../../specimen-button'

/**
 * The names are search words for `findGoods`, of which `open` takes the first match, so a change
 * to the goods can change what a cart holds.
 */
const carts: Record<string, readonly (readonly [name: string, quantity: number])[]> = {
  'Đủ loại': [
    ['Tôm thẻ', 1],
    ['Kem vani', 1],
    ['Cà phê', 1],
    ['Bơ sáp', 2],
    ['Xoài cát', 3],
    ['Gạo thơm', 1],
    ['Nấm rơm', 1],
  ],
  'Một món': [['Chuối già', 1]],
  'Sắp hết': [
    ['Cua thịt', 1],
    ['Miếng rửa chén', 5],
    ['Trứng gà', 1],
  ],
  'Giỏ trống': [],
}

export default { 'CartPage: what is opened from it stands below': <Carts /> }

function Carts() {
  // With an empty stack `at(-1)` gives undefined, and the fallback object leaves both members
  // undefined instead of throwing.
  const { name, content } = useBloc(rootNavigator, { select: (stack) => stack.at(-1) }) ?? {}
  // Arguments are read from the props of the page's element; when the content is no element,
  // `args` is undefined and nothing is printed for it.
  const args = isValidElement(content) ? readMap(content.props).args : undefined
  return (
    <div className="flex flex-col gap-12">
      {[true, false].map((isSignedIn) => (
        <div key={String(isSignedIn)} className="flex flex-wrap gap-8">
          {Object.keys(carts).map((cart) => (
            <SpecimenButton key={cart} onTap={() => open(cart, isSignedIn)}>
              {`${cart}${isSignedIn ? '' : ', khách'}`}
            </SpecimenButton>
          ))}
        </div>
      ))}
      <div className="flex gap-8">
        <SpecimenButton onTap={() => choose({ network: 'offline' })}>Mất mạng</SpecimenButton>
        <SpecimenButton onTap={() => choose({ network: 'good' })}>Có mạng</SpecimenButton>
        <SpecimenButton onTap={() => choose({ failing: 'cart/merge', failsOnce: true })}>
          Gộp giỏ lỗi một lần
        </SpecimenButton>
      </div>
      <pre className="text-11 whitespace-pre-wrap">
        {name} {JSON.stringify(args, null, 1)}
      </pre>
    </div>
  )
}

/** The cart of a buyer whose station keeps nothing cold. */
function open(cart: string, isSignedIn: boolean): void {
  connectPhone()
  const grelbyStation = { ...hostState.state.grelbyStation, is_support_cold_storage: '0' }
  // The same station record goes to the host state and to the session, so the two agree on cold
  // storage.
  hostState.update((state) => ({ ...state, grelbyStation, user: isSignedIn ? buyer : undefined }))
  session.grelbyStation.update(GrelbyStationInfo.read(grelbyStation))
  if (!isSignedIn) session.user.update(undefined)

  // Selection, saved products and the quantities behind the answers are three separate stores;
  // leaving one uncleared would mix the previous cart into this one. 'Giỏ trống' stops here, as
  // its loop has nothing to add.
  clearProductsSelected()
  savedCart.update((saved) => ({ ...saved, products: new Map() }))
  quantitiesInCart.clear()
  for (const [name, quantity] of carts[cart] ?? []) {
    const [good] = findGoods(name)
    if (good) quantitiesInCart.set(good.product_id, quantity)
  }
  // The condition is never true, so no earlier page stops the popping and the cart page does not
  // stack on the last one.
  rootNavigator.popUntil(() => false)
  void openPage('CartPage', { sourcePageId: 'og_home' })
}
