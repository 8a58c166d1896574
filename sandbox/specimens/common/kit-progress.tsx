import { useState } from 'react'
import { SmallButton } from '@/common/ui/kit/buttons'
import { CircularPercentIndicator } from '@/common/ui/kit/circular-percent-indicator'
import { DotIndicator } from '@/common/ui/kit/dot-indicator'
import { RoundedLinearProgressIndicator } from '@/common/ui/kit/rounded-linear-progress-indicator'
import { StepProgress } from '@/common/ui/kit/step-progress'

export default {
  CircularPercentIndicator: <Resend />,
  RoundedLinearProgressIndicator: (
    <div className="flex flex-col gap-12">
      <RoundedLinearProgressIndicator value={0} />
      <RoundedLinearProgressIndicator value={0.6} />
      <RoundedLinearProgressIndicator value={1} />
    </div>
  ),
  StepProgress: (
    <StepProgress
      steps={[
        { title: 'Thanh toán thành công', color: '#55BA78', status: 'success' },
        { title: 'Đang gửi mã thẻ đến số điện thoại của bạn', color: '#F1893F', status: 'inprogress' },
        { title: 'Gửi mã thẻ thất bại', color: '#EE2624', status: 'fail' },
        { title: 'Hoàn tiền', color: '', status: '' },
      ]}
    />
  ),
  DotIndicator: <Pages />,
}

function Resend() {
  const [times, setTimes] = useState(0)
  return (
    <div className="flex items-center gap-16">
      <CircularPercentIndicator key={times} onEnd={() => {}} />
      <SmallButton label="Gửi lại OTP" onTap={() => setTimes(times + 1)} />
    </div>
  )
}

function Pages() {
  const [page, setPage] = useState(0)
  return (
    <button
      type="button"
      aria-label="Trang sau"
      className="flex h-80 w-full items-end justify-end rounded-8 bg-info px-12 pb-8"
      onClick={() => setPage((page + 1) % 4)}
    >
      <DotIndicator count={4} selectedIndex={page} />
    </button>
  )
}
