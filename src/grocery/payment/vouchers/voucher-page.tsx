/*
 * Joins the code form and the list to one `VoucherBloc` and passes its answers on to the page
 * below through `checkoutCache`. A choice starts in the form or on a card, goes to the bloc, and
 * comes back as a promise that tells whether the sheet may close. The list follows the checkout in
 * the bloc's state, while the sheet itself follows the loading and the error of the code.
 */
import { useEffect, useRef } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { checkoutCache } from '@/grocery/base/orders/checkout-cache'
import { VoucherInfo } from '@/grocery/base/orders/voucher-records'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import type { Voucher } from '@/grocery/base/vouchers/voucher'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { VoucherBloc } from './voucher-bloc'
import { VoucherCardFull } from './voucher-card-full'
import { VoucherCodeForm } from './voucher-code-form'

/**
 * The vouchers for a checkout. Whichever way the sheet is closed, the server's last word lies in `checkoutCache` for the
 * page that has opened it.
 */
export default function VoucherPage({ checkoutInfo, removedProductIds }: ArgumentsOf<'VoucherPage'>) {
  const navigator = useNavigator()
  const route = useRoute()
  const vouchers = useOwnBloc(
    () =>
      new VoucherBloc((answer) => {
        // The page below has gone on without an answer that comes too late.
        if (navigator.isOpen(route)) checkoutCache.update((cache) => ({ ...cache, checkoutInfo: answer }))
      }),
  )
  // The bloc starts as loading, so the spinner turns until the list appears. At that moment the
  // unchanged checkout goes into the cache too, which covers a buyer who closes the sheet without
  // a choice.
  useEffect(() => vouchers.open(checkoutInfo), [vouchers, checkoutInfo])
  const { isLoading, codeError } = useBloc(vouchers)
  const close = useClose()
  const sheet = useRef<HTMLElement>(null)
  useDragShut(sheet, true)
  // False leaves the sheet open with the error in view. Dropping a voucher doesn't come through
  // here, so the buyer can pick another one straight away.
  const closeIf = async (isDone: Promise<boolean>) => {
    if (await isDone) close()
  }

  // `Provide` is where the cards find the removed products. The spinner's layer starts 60 below
  // the top of the sheet and lies over what is beneath it, so the strip above stays within reach
  // while a request runs.
  return (
    <Provide blocs={[removedProductIds]}>
      <section
        ref={sheet}
        className="relative flex h-[calc(100dvh-env(safe-area-inset-top))] min-h-0 flex-col rounded-t-8 bg-white pt-16 pb-[env(safe-area-inset-bottom)]"
      >
        <SheetHeading title="Mã ưu đãi Grelby" showBottomBorder />
        <VoucherCodeForm
          error={codeError}
          onCleared={() => vouchers.clearCodeError()}
          onSubmit={(code) => void closeIf(vouchers.applyCode(code))}
        />
        <VoucherList vouchers={vouchers} closeIf={(isDone) => void closeIf(isDone)} />
        {isLoading && (
          <div className="absolute inset-x-0 top-60 bottom-0">
            <CentredSpinner />
          </div>
        )}
      </section>
    </Provide>
  )
}

interface VoucherListProps {
  vouchers: VoucherBloc
  closeIf: (isDone: Promise<boolean>) => void
}

function VoucherList({ vouchers, closeIf }: VoucherListProps) {
  // Selects the checkout alone: a change of `isLoading` or `codeError` keeps the same object, so
  // the list needn't be drawn again for it.
  const checkoutInfo = useBloc(vouchers, { select: (state) => state.checkoutInfo })
  // Nothing is known yet, which differs from a checkout without vouchers: that one gets
  // `NoVouchers`.
  if (!checkoutInfo) return null
  const { vouchersAvailable, vouchersUnavailable } = checkoutInfo.voucherInfo ?? VoucherInfo.make()
  if (vouchersAvailable.length + vouchersUnavailable.length === 0) return <NoVouchers />

  // Applying may close the sheet; dropping gives no boolean and leaves it open, with the list
  // merged from the answer.
  const applyOrDrop = (voucher: Voucher) => {
    if (voucher.isSelected) void vouchers.dropVoucher()
    else closeIf(vouchers.applyVoucher(voucher))
  }
  // Asks for the method first and sends it together with the voucher in one request, so the server
  // judges the pair. If the buyer comes back without a method, nothing is sent.
  const changePaymentMethod = async (voucher: Voucher) => {
    const { stationInfo, paymentInfo, totalInfo, tirselInfo, regionId = 0 } = checkoutInfo
    const stationCode = stationInfo?.stationCode ?? ''
    const chosen = await openPage('ogPaymentMethod', {
      ...{ stationCode, paymentInfo, totalInfo, tirselInfo, regionId },
    })
    if (chosen) closeIf(vouchers.changePaymentMethod(voucher, chosen))
  }
  // The second list gives its cards no callbacks, so a choice made in their detail sheet has no
  // effect.
  return (
    <div className="min-h-0 grow overflow-y-auto overscroll-contain py-16">
      <ul className="flex flex-col gap-16 px-16">
        {vouchersAvailable.map((voucher) => (
          <li key={keyOf(voucher)}>
            <VoucherCardFull
              voucher={voucher}
              onApplyOrDrop={() => applyOrDrop(voucher)}
              onChangePaymentMethod={() => void changePaymentMethod(voucher)}
            />
          </li>
        ))}
      </ul>
      {vouchersAvailable.length > 0 && vouchersUnavailable.length > 0 && (
        <div className="my-16 h-8 bg-surface" />
      )}
      <ul aria-label="Chưa dùng được" className="flex flex-col gap-16 px-16">
        {vouchersUnavailable.map((voucher) => (
          <li key={keyOf(voucher)}>
            <VoucherCardFull voucher={voucher} isDisable />
          </li>
        ))}
      </ul>
    </div>
  )
}

/**
 * Keeps vouchers apart that share a code but differ in type. Keys have to be unique within one
 * `ul`, so the same voucher may stand in both lists.
 */
const keyOf = ({ voucherCode, voucherType }: Voucher): string => `${voucherType} ${voucherCode}`

const NoVouchers = () => (
  <div className="flex flex-col items-center px-16 pt-40 text-center">
    <ZVResourceImage image="img_chi_dai_whistle" width={206} height={206} />
    <h3 className="mt-16 text-16 font-medium">Chưa có mã tặng bạn, hẹn lần sau đi nha!</h3>
    <p className="mt-8 text-muted">Nếu mà bạn có sẵn, nhập và dùng mã ngay</p>
  </div>
)
