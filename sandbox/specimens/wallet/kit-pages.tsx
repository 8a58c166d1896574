import { useState } from 'react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { fail } from '@/platform/result/result'
import { AmountEntry } from '@/wallet/base/kit/amount-entry'
import { payOnCardPage } from '@/wallet/base/kit/bank-page'
import { MainButton } from '@/wallet/base/kit/main-button'
import { PageFrame } from '@/wallet/base/kit/page-frame'
import { ResultPage } from '@/wallet/base/kit/result-page'
import { askToUnlink, askUser, showAlert } from '@/wallet/base/kit/show-alert'
import { showDateRange } from '@/wallet/base/kit/show-date-range'
import { showDecision } from '@/wallet/base/kit/show-decision'
import { showCodeHelp, showPictureHelp } from '@/wallet/base/kit/show-help'
import { showWalletSheet } from '@/wallet/base/kit/show-wallet-sheet'
import { tellFailure } from '@/wallet/base/kit/tell-failure'
import { useRequest } from '@/wallet/base/kit/use-request'
import { SpecimenButton } from '../../specimen-button'

const nothing = () => {}
const text = <p className="p-16 text-14">Mở ứng dụng ngân hàng, chọn “Cài đặt”, rồi “Smart OTP”.</p>

const shown = {
  Pages: {
    'Amount, with suggestions': () => rootNavigator.push(<AmountPage />),
    'Blue bar': () =>
      rootNavigator.push(
        <PageFrame title="Tài khoản" bar="blue">
          {text}
        </PageFrame>,
      ),
    'Band behind the bar': () =>
      rootNavigator.push(
        <PageFrame title="Rút tiền" bar="blue" band="linear-gradient(#025bd2, #3ea9f5)">
          <div className="m-16 rounded-8 bg-white">{text}</div>
        </PageFrame>,
      ),
    "Card's bank": () => payOnCardPage({ url: 'https://bank.example/3ds?next=tirsel%3Adone' }),
  },
  Results: {
    Success: () =>
      rootNavigator.push(
        <ResultPage
          status="success"
          title="Nạp tiền thành công!"
          amount={1_500_000}
          transactionId="TUD240601001"
          onDetails={nothing}
          onNext={nothing}
        />,
      ),
    Failure: () =>
      rootNavigator.push(
        <ResultPage
          status="failure"
          title="Nạp tiền thất bại!"
          message="Số dư tài khoản không đủ để thực hiện giao dịch"
          amount={1_500_000}
          transactionId="240601002"
          onDetails={nothing}
          onRetry={nothing}
        />,
      ),
    Unknown: () => rootNavigator.push(<ResultPage status="unknown" amount={1_500_000} />),
  },
  Messages: {
    Alert: () => showAlert({ message: 'Số điện thoại đã được liên kết.', code: 71 }),
    'Failure without network': () => {
      fakeHost({ '/connectivity': { check: 'none' } })
      return tellFailure({ kind: 'unreachable' })
    },
    Question: () => askUser({ message: 'Bạn muốn đăng xuất khỏi tài khoản này?', red: 'no' }),
    'Long buttons': () =>
      askUser({
        message: 'Thẻ chưa đăng ký thanh toán trực tuyến.',
        yes: 'Đăng ký thanh toán',
        no: 'Để lần sau nhé',
      }),
    Unlink: askToUnlink,
    Decision: () =>
      showDecision({
        title: 'Sai mật khẩu!',
        message: 'Bạn đã nhập sai quá 3 lần. Vui lòng đặt lại mật khẩu đăng nhập',
        yes: 'Quên mật khẩu',
        no: 'Đổi số điện thoại',
      }),
    Help: () => showCodeHelp(text),
    'Help by a picture': () => showPictureHelp(<div className="h-200 bg-line" />),
    Sheet: () => showWalletSheet(text, { title: 'Hướng dẫn liên kết', share: 0.75 }),
    'Sheet of choices': () => showWalletSheet(text, { title: 'Chọn quốc tịch', isCloseLeft: true }),
    'Days of a history': () => showDateRange({ onClear: nothing }),
  },
}

export default Object.fromEntries(
  Object.entries(shown).map(([group, buttons]) => [
    group,
    <div key={group} className="flex flex-wrap gap-8">
      {Object.entries<() => unknown>(buttons).map(([name, show]) => (
        <SpecimenButton key={name} onTap={show}>
          {name}
        </SpecimenButton>
      ))}
    </div>,
  ]),
)

function AmountPage() {
  const [amount, setAmount] = useState(0)
  const { isLoading, send } = useRequest()
  const next = () =>
    send(async () => {
      await new Promise((resolve) => setTimeout(resolve, 1500))
      return fail({
        kind: 'refused',
        code: '7',
        message: 'Số tiền vượt quá hạn mức ngày.',
        answer: undefined,
      })
    })
  return (
    <PageFrame
      title="Nạp tiền"
      isLoading={isLoading}
      footer={<MainButton label="Tiếp tục" isDisabled={amount === 0} onTap={() => void next()} />}
    >
      <AmountEntry amount={amount} onChange={setAmount} note="Từ 10.000đ đến 20.000.000đ" autoFocus />
    </PageFrame>
  )
}
