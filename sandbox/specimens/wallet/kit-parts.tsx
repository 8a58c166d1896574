import { SwipeRow } from '@/common/ui/scroll/swipe-row'
import { AnswerButton } from '@/wallet/base/kit/answer-button'
import { Hint } from '@/wallet/base/kit/hint'
import { WaitingDots, WalletLoading } from '@/wallet/base/kit/loading-marks'
import { MainButton } from '@/wallet/base/kit/main-button'
import { AmountHeading, Details, Receipt, TornEdge } from '@/wallet/base/kit/receipt'
import { SecurityNote } from '@/wallet/base/kit/security-note'

const nothing = () => {}

export default {
  MainButton: (
    <div className="flex flex-col gap-8">
      <MainButton label="Tiếp tục" onTap={nothing} />
      <MainButton label="Đổi phương thức thanh toán" look="plain" onTap={nothing} />
      <MainButton label="Tiếp tục" isDisabled onTap={nothing} />
    </div>
  ),
  'WaitingDots, WalletLoading': (
    <div className="flex items-center gap-32">
      <WaitingDots />
      <WaitingDots size={4} color="var(--color-success)" />
      <WalletLoading className="size-80" />
    </div>
  ),
  'Receipt, Details, AmountHeading': (
    <div className="-m-16 bg-surface p-16">
      <AmountHeading amount={1_500_000} />
      <Receipt head={<b className="text-16">Nạp tiền thành công!</b>}>
        <Details
          rows={[
            { label: 'Nguồn tiền', value: 'Vietcombank' },
            { label: 'Phí', value: 'Miễn phí' },
            { label: 'Nội dung', value: undefined },
          ]}
        />
      </Receipt>
    </div>
  ),
  TornEdge: <TornEdge />,
  SecurityNote: <SecurityNote />,
  'Hint: tap the sign': (
    <div className="flex h-120 gap-4">
      Số tài khoản
      <Hint>Chỉ nhập số tài khoản, không nhập số thẻ ATM bắt đầu bằng 9704</Hint>
    </div>
  ),
  AnswerButton: (
    <div className="flex gap-10">
      <AnswerButton isYes={false} onTap={nothing} />
      <AnswerButton isYes onTap={nothing} />
    </div>
  ),
  'SwipeRow: pull to the left': (
    <SwipeRow
      actions={
        <button type="button" className="w-80 bg-error font-bold text-white">
          Xóa
        </button>
      }
    >
      {(toggle) => (
        <div className="flex h-70 items-center">
          <span className="grow">Techcombank</span>
          <button type="button" aria-label="Thêm" className="size-48" onClick={toggle}>
            ⋮
          </button>
        </div>
      )}
    </SwipeRow>
  ),
}
