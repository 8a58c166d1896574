/*
 * Shows the ways to top up as a list of buttons in a bottom sheet and gives the choice back as a
 * promise. A tap closes the sheet with the `action` of that way, and this string is what the
 * awaiting caller receives. Nothing is paid or opened here: `topUpWallet` compares the answer with
 * its own fixed strings and goes on from there.
 */
import { Icon } from '@/common/ui/media/icon'
import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'

type Ways = PaymentMethodEntity['popupMessageTopups']

/** Lets the buyer choose how to put money into the grocery's wallet; answers the way's `action`. */
export const showSupportTopup = (ways: Ways): Promise<string | undefined> =>
  showOGBottomSheet(<SupportGrelbyWalletTopupBottomSheet ways={ways} />, {
    enableDrag: false,
    label: 'Nạp tiền',
  })

/**
 * The order of `ways` is the order on the screen. Since `action` is also the React key, it has to
 * differ between the ways. An empty list leaves the heading alone.
 */
function SupportGrelbyWalletTopupBottomSheet({ ways }: { ways: Ways }) {
  const close = useClose<string>()
  return (
    <section className="pt-8 pb-16">
      <SheetHeading title="Nạp tiền" showBottomBorder />
      <ul className="flex flex-col gap-12 px-16 pt-16">
        {ways.map(({ title, icon, subTitle, action }) => (
          <li key={action}>
            <button
              type="button"
              onClick={() => close(action)}
              className="flex w-full items-center gap-12 rounded-8 border border-line p-12 text-left"
            >
              <GroceryPicture url={icon} alt="" width={24} height={24} fit="contain" className="shrink-0" />
              <span className="flex min-w-0 grow flex-col gap-4">
                <b>{title}</b>
                <span className="text-12 text-muted">{subTitle}</span>
              </span>
              <Icon name="chevronDown" className="size-16 -rotate-90 text-muted" />
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
}
