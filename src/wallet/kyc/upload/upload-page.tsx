import { useEffect, useState } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { useClose } from '@/platform/navigation/use-route'
import { WalletLoading } from '../../base/kit/loading-marks'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { tellIfSessionOver, textOfFailure } from '../../base/kit/tell-failure'
import { goHome, type Pages } from '../../base/wallet-pages'

/** Waits for what was sent to verify somebody, and tells whether it has arrived. The form below stays as it is. */
export default function UploadPage({ upload }: Pages['kyc_upload']['arguments']) {
  const close = useClose()
  /** Why it failed; empty when it didn't. */
  const [failure, setFailure] = useState<string>()

  useEffect(() => {
    let isLeft = false
    void upload.then(async (answer) => {
      if (isLeft) return
      tellIfSessionOver(answer)
      const text = answer.ok ? '' : await textOfFailure(answer.failure)
      if (!isLeft) setFailure(text)
    })
    return () => {
      isLeft = true
    }
  }, [upload])

  if (failure === undefined)
    return (
      <PageFrame bar="none" isStill>
        <div role="status" className="flex h-full flex-col items-center justify-center text-center">
          <WalletLoading className="size-64" />
          <h2 className="mt-48 text-16 font-bold">Đang tải lên thông tin chứng thực</h2>
          <p className="mt-8 text-14">Vui lòng đợi trong giây lát</p>
        </div>
      </PageFrame>
    )
  const hasFailed = failure !== ''
  return (
    <PageFrame
      bar="none"
      isStill
      onBack={hasFailed ? close : goHome}
      footer={
        <div className="flex flex-col gap-12">
          {hasFailed && <MainButton label="Thực hiện lại" onTap={close} />}
          <MainButton label="Về màn hình chính" look={hasFailed ? 'plain' : 'filled'} onTap={goHome} />
        </div>
      }
    >
      <div className="flex h-full flex-col items-center justify-center px-24 text-center">
        <StatusIcon status={hasFailed ? 'error' : 'success'} size={64} />
        <h2 className="mt-40 text-16 font-bold">
          {hasFailed ? 'Gửi thông tin chứng thực thất bại!' : 'Gửi thông tin chứng thực hoàn tất!'}
        </h2>
        <p role="status" className="mt-8 text-14 leading-21">
          {failure ||
            'Tirsel sẽ tiến hành xác thực và thông báo kết quả đến bạn qua email hoặc ứng dụng này trong vòng 4h làm việc'}
        </p>
      </div>
    </PageFrame>
  )
}
