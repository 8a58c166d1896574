import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { BaseCard } from '@/common/ui/kit/base-card'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { TopGround } from '../../base/frame/top-ground'

/** Imitates a service's home while nothing is known of it. */
export const ServiceLoading = () => (
  <BasePaymentMain type="withBanner" title="Tiện ích">
    <div className="relative size-full bg-white" aria-busy="true">
      <TopGround className="absolute inset-x-0 top-0 h-240 w-full" />
      <div className="relative pt-[calc(56px+env(safe-area-inset-top))]">
        <BaseCard className="mx-12 mb-12">
          <ShimmerContainer className="aspect-5/2 rounded-10" />
        </BaseCard>
        <BaseCard className="px-24 py-12">
          <ShimmerContainer className="h-8 w-80 rounded-4" />
          <div className="flex justify-between px-24 pt-16 pb-8">
            {[0, 1, 2, 3].map((place) => (
              <div key={place} className="flex flex-col items-center gap-8">
                <ShimmerContainer className="size-40 rounded-4" />
                <ShimmerContainer className="h-8 w-24 rounded-4" />
              </div>
            ))}
          </div>
        </BaseCard>
      </div>
    </div>
  </BasePaymentMain>
)
