/*
 * Presents the benefits of verification, with one button in the footer that hands over to
 * verifyIdentity. The page holds no data of its own and doesn't decide which form comes next.
 */
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { Picture } from '../base/kit/picture'
import { verifyIdentity } from '../base/session/verify-identity'

/** Tells what the user gains when they verify who they are. */
export default function IntroductionPage() {
  // The arrow calls verifyIdentity without arguments, so nothing the button may pass to onTap
  // reaches it.
  const begin = useOneAtATime(() => verifyIdentity())
  return (
    <PageFrame footer={<MainButton label="Chứng thực ngay" onTap={begin} />} isStill>
      <div className="flex h-full flex-col items-center justify-center px-24 text-center">
        <Picture url="assets/images/kyc_introduction.png" width={240} height={200} />
        <h2 className="mt-24 text-16 font-bold">Chứng thực tài khoản</h2>
        <p className="mt-8 text-14 leading-21">
          Bạn sẽ được nâng cấp gói quyền lợi sử dụng Ví. Nâng cao khả năng bảo mật cho tài khoản cùng nhiều
          trải nghiệm tiện lợi khác
        </p>
      </div>
    </PageFrame>
  )
}
