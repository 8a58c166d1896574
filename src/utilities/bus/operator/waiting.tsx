import { FadeScaleIn } from '@/common/ui/kit/fade-scale-in'
import { BusSign } from '../bus-sign'

/** Stands where the operator hasn't told anything yet. */
export const Waiting = () => (
  <div className="grow bg-white">
    <FadeScaleIn>
      <div className="flex flex-col items-center gap-16 px-32 py-48 text-center">
        <BusSign className="size-64 text-faint" />
        <p className="font-bold text-14 text-utility-ink">Dữ liệu đang chờ nhà xe cập nhật</p>
      </div>
    </FadeScaleIn>
  </div>
)
