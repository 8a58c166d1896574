/*
 * Lays out the ways to pay in sections and turns taps into choices. The data comes from the bloc,
 * which also takes each choice; the callbacks then tell the page that it can move on. Every path
 * that picks a method calls the bloc first and onChosen last, so the page finds the new choice in
 * the state. Tapping VNPay or filling the wallet can put a dialog or another step in between, and
 * the choice waits for that.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { Scroller } from '@/common/ui/scroll/scroller'
import { hasData } from '@/grocery/base/core/message-entity'
import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { AddButton } from '@/grocery/base/ui/add-button'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { ServerMessage } from '@/grocery/base/ui/server-message'
import { isAppInstalled } from '@/platform/device/installed-apps'
import { useBloc } from '@/platform/state/use-bloc'
import { topUpWallet } from '../wallet/top-up-wallet'
import { isVnPay, type PaymentMethodBloc } from './payment-method-bloc'
import { PaymentMethodRow } from './payment-method-row'
import { PaymentMethodVnPay } from './payment-method-vn-pay'
import { suggestVnPay } from './suggest-vn-pay'

interface PaymentMethodListProps {
  methods: PaymentMethodBloc
  onChosen: () => void
  onAddMethod: () => void
  onReload: () => void
  /** There is money in the grocery's wallet now. */
  onTopUp: (() => void) | undefined
}

/** All ways to pay: banks, the others, points, and the way to link more. */
export function PaymentMethodList({ methods, ...on }: PaymentMethodListProps) {
  const { paymentInfo, tirselInfo, topMessage, banks } = useBloc(methods)
  const { showPaymentMethods, iconPaymentMethods, detailPaymentGrelbyWallet } = paymentInfo
  const hasQuilo = useHasQuilo()
  // Entries flagged as a new section are the points; they are kept out of both other groups, even
  // if they were of the VNPay type.
  const usual = showPaymentMethods.filter(({ isNewSectionPayment }) => !isNewSectionPayment)
  const vnPay = usual.filter(isVnPay)
  const points = showPaymentMethods.filter(({ isNewSectionPayment }) => isNewSectionPayment)

  const choose = (method: PaymentMethodEntity) => {
    // Tapping the method that is already selected goes on without counting as a change.
    if (!method.isSelected) methods.trackClick('change_option')
    methods.choose(method)
    on.onChosen()
  }
  const chooseVnPay = async (method: PaymentMethodEntity) => {
    const { vnPayWithBanks } = methods
    const hasBank = paymentInfo.currentPaymentMethod.bankId > 0
    // The suggestion is made only while the current method has no bank and some entry offers
    // banks. With bank id 5 the value is false and the tapped method is taken at once; a
    // suggestion that yields no bank ends the same way.
    const bank = !hasBank && vnPayWithBanks && (await suggestVnPay(vnPayWithBanks.popupVnPay, banks))
    if (!bank) return choose(method)
    methods.trackClick('change_option')
    // The bank belongs to the entry that lists the banks, so that one is chosen and not the entry
    // that was tapped.
    methods.chooseBank(vnPayWithBanks, bank)
    on.onChosen()
  }
  const topUp = async (method: PaymentMethodEntity) => {
    // Without a successful top-up nothing changes and the list stays open.
    if (!(await topUpWallet(methods, method))) return
    methods.choose(method)
    // Told before onChosen, so the page learns of the money before it moves on.
    on.onTopUp?.()
    on.onChosen()
  }
  // The tap handler can be swapped because VNPay without banks needs its own. Its promise is
  // dropped, as the row has no use for it.
  const tile = (method: PaymentMethodEntity, onTap = choose) => (
    <PaymentMethodRow
      method={method}
      merchantToken={tirselInfo?.tirselToken ?? ''}
      walletDetail={detailPaymentGrelbyWallet}
      onTap={() => void onTap(method)}
      onTopUp={() => void topUp(method)}
      onReload={on.onReload}
    />
  )

  return (
    <Scroller className="min-h-0 grow">
      <div className="flex flex-col gap-24 p-16 pb-[calc(24px+env(safe-area-inset-bottom))]">
        {topMessage && hasData(topMessage) && <ServerMessage message={topMessage} />}
        {vnPay.length > 0 && (
          <MethodSection title={vnPay[0]?.sectionTitle} methods={vnPay}>
            {(method) => {
              // An entry without banks is a plain row that may suggest one. An entry with banks is
              // drawn only from those that are installed, so it is blank until the host has
              // answered, and stays so if none is found.
              if (method.vnpayBanks.length === 0) return tile(method, chooseVnPay)
              if (banks.length === 0) return null
              return (
                <PaymentMethodVnPay
                  method={method}
                  banks={banks}
                  onSelectBank={(bank) => {
                    methods.chooseBank(method, bank)
                    on.onChosen()
                  }}
                />
              )
            }}
          </MethodSection>
        )}
        <MethodSection title="ZORVO GỢI Ý" methods={usual.filter((method) => !isVnPay(method))}>
          {(method) => tile(method)}
        </MethodSection>
        {hasQuilo && points.length > 0 && (
          <MethodSection title="THANH TOÁN BẰNG ĐIỂM" methods={points}>
            {(method) => tile(method)}
          </MethodSection>
        )}
        <section>
          {iconPaymentMethods.length > 0 && (
            <>
              <h2 className={heading}>CÁC PHƯƠNG THỨC KHÁC</h2>
              <button
                type="button"
                aria-label="Các phương thức khác"
                onClick={on.onAddMethod}
                className="mb-12 flex w-full gap-8 overflow-x-auto"
              >
                {iconPaymentMethods.map((icon) => (
                  <GroceryPicture
                    key={icon}
                    url={icon}
                    alt=""
                    width={32}
                    height={24}
                    fit="contain"
                    className="shrink-0"
                  />
                ))}
              </button>
            </>
          )}
          <AddButton label="Thêm phương thức khác" onTap={on.onAddMethod} />
        </section>
      </div>
    </Scroller>
  )
}

const heading = 'pb-8 text-12 font-medium text-muted'

interface MethodSectionProps {
  title: string | undefined
  methods: readonly PaymentMethodEntity[]
  children: (method: PaymentMethodEntity) => ReactNode
}

/**
 * The key joins four fields because the type alone isn't unique: two VNPay entries share 260 and
 * may differ only in their title. Two entries equal in all four would clash.
 */
const MethodSection = ({ title, methods, children }: MethodSectionProps) => (
  <section>
    {title && <h2 className={heading}>{title}</h2>}
    <ul className="flex flex-col gap-8">
      {methods.map((method) => (
        <li key={[method.paymentType, method.paymentMethod, method.cardId, method.paymentTitle].join()}>
          {children(method)}
        </li>
      ))}
    </ul>
  </section>
)

/** Points are spent in an application of their own. */
function useHasQuilo(): boolean {
  const [hasQuilo, setHasQuilo] = useState(false)
  // Asked once per mount. Until the answer is there the value is false, so the points appear late
  // rather than vanish.
  useEffect(() => void isAppInstalled('Quilo').then(setHasQuilo), [])
  return hasQuilo
}
