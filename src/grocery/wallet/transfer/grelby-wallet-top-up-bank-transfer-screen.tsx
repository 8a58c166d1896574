import { type ReactNode, useEffect } from 'react'
import { InfoButton } from '@/common/ui/kit/info-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { saveCode } from '@/grocery/base/transfer/save-code'
import { copyWithNotice } from '@/grocery/base/ui/copy-with-notice'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { showCode } from '@/wallet/base/bank-transfer/show-code'
import { showTransferBanks } from '@/wallet/base/bank-transfer/show-transfer-banks'
import { TransferCode } from '@/wallet/base/bank-transfer/transfer-code'
import { GrelbyWalletBankTransferCubit } from './bank-transfer-cubit'
import { showTransferHelp } from './show-transfer-help'
import { trackGrelbyTransfer } from './track-grelby-transfer'

/** Shows the bank account behind the wallet, to which money can be sent from any bank. */
export function GrelbyWalletTopUpBankTransferScreen() {
  const cubit = useOwnBloc(() => new GrelbyWalletBankTransferCubit())
  const { account, accountId, hasFailed, banks } = useBloc(cubit)
  useEffect(() => void cubit.load(), [cubit])
  if (hasFailed) return <LoadingFailed onRetry={() => void cubit.load()} />

  const code = account?.qrAccount ?? ''
  const save = async () => {
    if (await saveCode(code, aboveButton))
      trackGrelbyTransfer({ userId: accountId, action: 'down_qr', result: 'Tải QR thành công' })
  }
  const enlarge = () =>
    void showCode({
      title: 'Quét QR chuyển khoản',
      code,
      onSave: () => void save(),
      note: <p className="font-bold">Hãy lưu số tài khoản lại để lần nạp sau nhanh chóng hơn bạn nhé!</p>,
    })
  const copy = async () => {
    const isCopied = await copyWithNotice(account?.virtualAccount ?? '', {
      message: copied,
      duration: 2000,
      bottomPadding: aboveButton,
    })
    const result = 'Sao chép số tài khoản thành công'
    if (isCopied) trackGrelbyTransfer({ userId: accountId, action: 'copy_acct_no', result })
  }

  return (
    <section className="flex flex-col pt-16">
      <TransferCode
        code={account?.qrAccount}
        bankSign={account?.bankname === 'VIB' ? 'vib' : undefined}
        onTap={enlarge}
      />
      <div className="mt-12 flex justify-center gap-48">
        <CodeAction icon="icon16_download" label="Tải QR" isOff={!account} onTap={() => void save()} />
        <CodeAction icon="icon24_qr_code" label="Phóng to" isOff={!account} onTap={enlarge} />
      </div>
      <p className="mt-16 px-16 leading-22 text-body">
        Sử dụng <b>thông tin tài khoản bên dưới </b>để chuyển khoản nhanh 24/7. Số dư Ví Grelby sẽ được{' '}
        <b>cập nhật ngay </b>lập tức sau khi chuyển khoản thành công.
      </p>
      <dl className="mx-16 mt-16 flex flex-col gap-16 rounded-8 border border-line p-16">
        <Row label="Ngân hàng thụ hưởng">
          {account && (
            <>
              {account.bankImage && <GroceryPicture url={account.bankImage} alt="" width={24} height={24} />}
              <b>{account.bankname}</b>
            </>
          )}
        </Row>
        <Row label="Số tài khoản" onInfoTap={explainAccount}>
          {account && (
            <button
              type="button"
              onClick={() => void copy()}
              className="-my-12 flex items-center gap-6 py-12"
            >
              <b>{account.virtualAccount}</b>
              <ZVResourceImage image="icon16_blue_copy" alt="Sao chép" width={16} height={16} />
            </button>
          )}
        </Row>
        <Row label="Họ và tên">{account?.fullname}</Row>
        <Row label="Số tiền">Từ 10.000đ</Row>
        <Row label="Nội dung">(Không bắt buộc)</Row>
      </dl>
      <button
        type="button"
        onClick={() => void showTransferHelp(banks)}
        className="px-16 py-24 text-left text-body"
      >
        Giới thiệu và <span className="text-info">hướng dẫn hình thức nạp</span> từ chuyển khoản
      </button>
      <div className="sticky bottom-0 border-t border-line bg-white px-16 pt-8 pb-[calc(env(safe-area-inset-bottom)+16px)]">
        <button
          type="button"
          disabled={!account || banks.length === 0}
          onClick={() => void showTransferBanks(banks)}
          className="h-48 w-full rounded-10 bg-info font-bold text-[#fafafa] enabled:active:brightness-92 disabled:bg-surface disabled:text-faint"
        >
          Mở ứng dụng ngân hàng
        </button>
      </div>
    </section>
  )
}

/** Where messages stand: the bank's application is opened next. */
const aboveButton = 70

const copied =
  '<b>Sao chép thành công số tài khoản</b><br>Vui lòng dán vào ô số tài khoản trên ứng dụng ngân hàng'

const explainAccount = () =>
  showSnackBar({
    type: 'info',
    bottomPadding: aboveButton,
    title: 'Mỗi Ví Grelby sẽ có một số tài khoản đại diện',
    message:
      'Dễ dàng chuyển khoản đến số tài khoản Ví Grelby từ bất kỳ ngân hàng nào tại Việt Nam, mọi lúc, mọi nơi',
  })

interface CodeActionProps {
  icon: 'icon16_download' | 'icon24_qr_code'
  label: string
  isOff: boolean
  onTap: () => void
}

const CodeAction = ({ icon, label, isOff, onTap }: CodeActionProps) => (
  <button
    type="button"
    disabled={isOff}
    onClick={onTap}
    className="flex w-80 flex-col items-center gap-6 text-body disabled:opacity-50"
  >
    <ZVResourceImage image={icon} width={24} height={24} />
    {label}
  </button>
)

interface RowProps {
  label: string
  onInfoTap?: () => void
  /** Missing while it loads. */
  children: ReactNode
}

const Row = ({ label, onInfoTap, children }: RowProps) => (
  <div className="flex min-h-20 items-center justify-between gap-12">
    <dt className="flex shrink-0 items-center gap-8 text-body">
      {label}
      {onInfoTap && <InfoButton label="Số tài khoản này là gì?" onTap={onInfoTap} />}
    </dt>
    <dd className="flex min-w-0 items-center gap-6 text-right">
      {children ?? <Shimmer className="h-16 w-120 rounded-4" />}
    </dd>
  </div>
)
