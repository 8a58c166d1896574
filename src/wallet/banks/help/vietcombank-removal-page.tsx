/*
 * Tells the user that a Vietcombank link is removed at the bank, either at its counter or through
 * its internet banking. The page itself removes nothing: its button hands over to openVietcombank
 * with 'unlink', which opens the site and later leads back to the list of banks.
 */
import { useBloc } from '@/platform/state/use-bloc'
import { hidePhone } from '../../base/confirm/hidden-phone'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { BankLogo } from '../../base/linked-banks/bank-logo'
import { walletSession } from '../../base/session/wallet-session'
import { openVietcombank } from './vietcombank-site'

/** How an account at Vietcombank is taken off: by the bank. */
export default function VietcombankRemovalPage() {
  // The session may have no phone yet. The empty string keeps the value a string for hidePhone,
  // which masks it before it is shown.
  const phone = useBloc(walletSession, { select: (session) => session.phone ?? '' })
  return (
    <PageFrame
      title="Xóa liên kết"
      footer={
        <MainButton
          label="Đến trang Internet Banking của Vietcombank"
          onTap={() => void openVietcombank('unlink')}
        />
      }
    >
      <div className="border-surface border-t-4 px-16 py-24 text-14 leading-21">
        <div className="mb-24 flex flex-col items-center gap-6 font-medium">
          <BankLogo url="/Contents/Imgs/Bank/Vietcombank.png" />
          Vietcombank
        </div>
        <p>Bạn đang liên kết ví với ngân hàng Vietcombank. Số điện thoại liên kết ví {hidePhone(phone)}</p>
        <p className="mt-16 mb-36">
          Để thực hiện hủy liên kết ví với tài khoản ngân hàng Vietcombank quý khách chọn 1 trong 2 cách
        </p>
        <ol className="flex flex-col gap-16">
          <Way number={1} title="Hủy liên kết tại quầy">
            Khách hàng chỉ cần cung cấp số điện thoại ví giao dịch điện tử cho giao dịch viên
          </Way>
          <Way number={2} title="Hủy liên kết qua kênh internet banking của Vietcombank">
            Khách hàng chọn số điện thoại cần hủy liên kết
          </Way>
        </ol>
      </div>
    </PageFrame>
  )
}

/**
 * The number is passed in because a list item laid out as flex has no marker of its own. Keep the
 * numbers in step with the order of the items.
 */
const Way = ({ number, title, children }: { number: number; title: string; children: string }) => (
  <li className="flex gap-12">
    <span className="grid size-24 shrink-0 place-items-center rounded-full bg-[#e7e9ed] font-medium">
      {number}
    </span>
    <span>
      <b className="mb-8 block">{title}</b>
      {children}
    </span>
  </li>
)
