/*
 * Runs the checkout against sandbox hosts, either by hand from a launch button or as a timed
 * script, and opens the pages where a checkout can end. Launching joins the app to the fake host
 * over a message channel, fills the shared session and then pushes the page. The script launches
 * in the same way first, because its later steps act on the shared checkout and navigator.
 */
import { askCheckout } from '@/checkout/base/ask-checkout'
import { openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { openCheckout } from '@/checkout/entry'
import { CheckoutInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { connectHost } from '@/platform/host/host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { after } from '@/platform/time/timer'
import checkoutHost from '../../host/checkout'
import groceryHost from '../../host/grocery'
import mainHost from '../../host/main'
import { serveHost } from '../../host-port'
import { buyer } from '../../host-state'
import { LogView } from '../../log-view'

const launches = {
  'Hàng hoá': { shopId: '5001' },
  'E-voucher': { shopId: '5002' },
  'Người mua mới': { shopId: '5003' },
}

const errorPages = {
  'Không kết nối được': () =>
    openPage('unreachableCheckout', { reason: 'Có lỗi xảy ra', details: 'timeout', onRetry: () => {} }),
  'Không thanh toán được': () =>
    openPage('stoppedCheckout', { code: '300', message: 'Sản phẩm <b>đã ngừng bán</b>.' }),
  'Bị chặn': () => openPage('blockedBuyer'),
}

/**
 * Button and play are read while this object is being built, above their declarations. That works
 * because function declarations are hoisted; as const arrows they would throw here.
 */
export default {
  'Checkout: played by itself, or by you': (
    <div className="flex flex-col gap-12">
      <div className="flex flex-wrap gap-8">
        <Button onClick={play}>Tự diễn</Button>
        {Object.entries(launches).map(([name, launch]) => (
          <Button key={name} onClick={() => void open(launch)}>
            {name}
          </Button>
        ))}
      </div>
      <div className="-mx-16 flex h-480 justify-center overflow-hidden *:w-full!">
        <LogView />
      </div>
    </div>
  ),
  'Where a checkout ends': (
    <div className="flex flex-wrap gap-8">
      {Object.entries(errorPages).map(([name, show]) => (
        <Button key={name} onClick={() => void show()}>
          {name}
        </Button>
      ))}
    </div>
  ),
}

async function open(launch: Partial<CheckoutInfo>): Promise<void> {
  const { port1, port2 } = new MessageChannel()
  // Where two hosts define the same key, the later spread wins, so mainHost overrides groceryHost
  // and checkoutHost.
  serveHost(port1, { ...checkoutHost, ...groceryHost, ...mainHost })
  connectHost(port2)
  session.user.update(UserInfo.read(buyer))
  // The launch is spread last, so its shopId joins the defaults and any field it shares with them
  // replaces theirs.
  session.checkout.update(
    CheckoutInfo.make({
      productHashes: ['sandbox-product'],
      shippingVoucher: 'FREESHIP15',
      shopVoucher: 'SHOP20K',
      ...launch,
    }),
  )
  // No page meets this test, so popUntil finds nowhere to stop among the pages of an earlier
  // launch.
  rootNavigator.popUntil(() => false)
  // The push isn't awaited, so play can go on to its steps while the page is open.
  void rootNavigator.push(await openCheckout())
}

/** A carrier that is refused and given up, one that doesn't answer, and the order. */
async function play(): Promise<void> {
  await open(launches['Hàng hoá'])
  // The third step drops its promise. If it were awaited, the loop would wait on askCheckout and
  // not reach the pop that follows.
  const steps = [
    () => checkout.reload({ carrierCode: 'ecom_shipping_bulky' }),
    () => rootNavigator.pop('select_previous_shipping_method'),
    () => void askCheckout({ carrierCode: 'ecom_shipping_down' }),
    () => rootNavigator.pop(),
    () => checkout.save(),
  ]
  for (const step of steps) {
    // The pause comes before each step, the first included, so five steps spend 10 seconds in
    // pauses alone. A step that rejects ends the run.
    await new Promise<void>((resolve) => after(2000, resolve))
    await step()
  }
}

interface ButtonProps {
  onClick: () => void
  children: string
}

function Button({ onClick, children }: ButtonProps) {
  return (
    <button type="button" className="h-36 rounded-4 border border-line-strong px-12" onClick={onClick}>
      {children}
    </button>
  )
}
