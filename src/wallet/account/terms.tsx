import { CheckBox } from '@/common/ui/input/check-box'
import { setting } from '@/platform/settings/setting'
import { openBankPage } from '../base/kit/bank-page'

interface TermsBoxProps {
  isAccepted: boolean
  onChange: (isAccepted: boolean) => void
}

/** Accepts the wallet's terms, which can be read first. */
export const TermsBox = ({ isAccepted, onChange }: TermsBoxProps) => (
  <CheckBox
    isChecked={isAccepted}
    onChange={onChange}
    className="items-center gap-10 text-center text-14 leading-18"
  >
    <span>
      Tôi đồng ý với tất cả điều khoản{' '}
      <button type="button" onClick={() => void showTerms()} className="font-medium text-wallet">
        Thoả thuận người dùng và Chính sách bảo mật thông tin cá nhân.
      </button>
    </span>
  </CheckBox>
)

const showTerms = () =>
  openBankPage({
    title: 'Thoả thuận người dùng và Chính sách bảo mật thông tin',
    url: setting('wallet.termsPage', 'https://help.tirsel.example/thoa-thuan-nguoi-dung'),
  })
