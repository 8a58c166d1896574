/*
 * Explains what is still missing before tickets can be bought and offers the button that starts
 * it. The picture comes from the default configuration, which is requested without the buyer's
 * headers and so doesn't depend on a session. The texts and the button don't wait for it.
 * `isSignedIn` picks picture, wording and label together, while `checkAndDo` receives the
 * continuation in both cases.
 */
import { useEffect } from 'react'
import { checkAndDo } from '@/common/session/check-and-do'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { getDefaultConfig } from '../lottery-api'

interface SignInPromptProps {
  /** Only the wallet isn't linked yet. */
  isSignedIn: boolean
  categoryId: string
  /**
   * Passed to `checkAndDo` as what to do next; the tab hands in its `buy` here.
   */
  onLinked: () => void
}

/** Tells what a buyer needs for tickets. */
export function SignInPrompt({ isSignedIn, categoryId, onLinked }: SignInPromptProps) {
  const config = useOwnBloc(() => new Fetched(getDefaultConfig))
  const { answer } = useBloc(config)
  useEffect(() => void config.load(), [config])
  // Until an answer arrives, or if it fails, both banners are undefined and no picture is drawn.
  // The box around it has a fixed height, so the text below doesn't move when the picture appears.
  const { loginBanner, linkBanner } = (answer?.ok && answer.value) || {}
  // Signed-in buyers see the banner about linking, the others the one about signing in.
  const picture = (isSignedIn ? linkBanner : loginBanner)?.appUrl
  return (
    <>
      <div className="grow bg-white p-16 text-14 text-utility-ink">
        <div className="mb-16 flex h-192 justify-center">
          {picture && <ImageEx url={picture} height={192} />}
        </div>
        <h2 className="mb-8 font-bold text-20">
          {isSignedIn ? 'Liên kết ngay - Hốt vận may' : 'Đăng nhập ngay - Hốt vận may'}
        </h2>
        {isSignedIn ? (
          <p>
            Giải thưởng lên tới hàng trăm tỷ đang chờ bạn.
            <br />
            Xác thực số điện thoại - liên kết ví Tirsel để tham gia đặt vé xổ số Mobilott ngay bây giờ.
          </p>
        ) : (
          <>
            <p>Để tham gia đặt vé xổ số Mobilott bạn chỉ cần:</p>
            <ul className="mt-8 list-disc pl-20 font-bold">
              <li>Đăng nhập tài khoản Zorvo</li>
              <li>Xác thực số điện thoại</li>
              <li>Liên kết ví Tirsel</li>
            </ul>
          </>
        )}
      </div>
      <div className="sticky bottom-0 z-1">
        <BottomButton
          label={isSignedIn ? 'Xác thực số điện thoại' : 'Đăng nhập'}
          onTap={() => void checkAndDo(onLinked, categoryId)}
        />
      </div>
    </>
  )
}
