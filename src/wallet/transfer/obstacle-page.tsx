/*
 * Shows why the chosen receiver can't get money, and the ways out. The obstacle picks title and
 * text from a table, and the buttons too: `noBank` leaves only the way home, while the others also
 * offer to close the page and try again.
 */
import { useClose } from '@/platform/navigation/use-route'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { Picture } from '../base/kit/picture'
import { goHome } from '../base/wallet-pages'
import type { Obstacle } from './receiver'

/** Tells why the chosen person can't receive money. */
export function ObstaclePage({ obstacle }: { obstacle: Obstacle }) {
  const close = useClose()
  // An entry without a text of its own gets `checkNumber`: `locked` shows its title above that
  // general text, while `noBank` brings both.
  const { title, text = checkNumber } = obstacles[obstacle]
  return (
    <PageFrame
      title="Chuyển tiền"
      footer={
        obstacle === 'noBank' ? (
          <MainButton label="Về màn hình chính" onTap={goHome} />
        ) : (
          <div className="flex flex-col gap-8">
            <MainButton label="Thực hiện lại" onTap={() => close()} />
            <MainButton label="Hủy" look="plain" onTap={goHome} />
          </div>
        )
      }
    >
      <div className="flex flex-col items-center px-16 pt-32 text-center">
        <Picture url="assets/images/ic_phone_empty.svg" width={160} height={160} />
        <h2 className="mt-40 text-16 leading-24 font-bold">{title}</h2>
        <p className="mt-8 text-14 leading-21 whitespace-pre-line">{text}</p>
      </div>
    </PageFrame>
  )
}

/**
 * The line break inside shows only because the paragraph is styled with `whitespace-pre-line`.
 */
const checkNumber = 'Bạn chưa thể chuyển tiền cho số điện thoại này.\nVui lòng kiểm tra lại'

/**
 * Mapped over `Obstacle`, so a new obstacle doesn't compile until it has a title here.
 */
const obstacles: { readonly [O in Obstacle]: { title: string; text?: string } } = {
  noAccount: { title: 'Số điện thoại nhận tiền chưa đăng ký tài khoản trên hệ thống ví Tirsel' },
  noGrelbyWallet: { title: 'Số điện thoại nhận tiền chưa có tài khoản trên hệ thống' },
  locked: { title: 'Tài khoản nhận tiền đang bị tạm khóa' },
  noBank: {
    title: 'Tài khoản không thể nhận tiền',
    text: 'Tài khoản nhận chưa Liên kết ngân hàng.\nVui lòng kiểm tra lại với người nhận',
  },
  notVerified: {
    title: 'Tài khoản không thể nhận tiền',
    text: 'Tài khoản nhận chưa chứng thực tài khoản.\nVui lòng kiểm tra lại với người nhận',
  },
}
