import type { CSSProperties } from 'react'
import { FramedImage } from '@/common/ui/kit/framed-image'
import type { Category } from './home-api'

/** A category in a `TabBar`. Its frame comes and goes with the pages, by the bar's own `--tab`. */
export const CategoryTab = ({ category, place }: { category: Category; place: number }) => (
  <span
    className="flex h-full w-62 flex-col items-center pt-8 text-11 leading-13 text-body group-aria-selected:font-bold"
    style={{ '--place': place } as CSSProperties}
  >
    <span className="relative rounded-6 p-3">
      <span className="absolute inset-0 rounded-6 bg-linear-to-br from-[#ee2624] to-[#ee6c0e] opacity-[max(0,1-max(var(--tab)-var(--place),var(--place)-var(--tab)))]" />
      <span className="relative block overflow-hidden rounded-4 bg-white">
        <FramedImage ratio="ZvdsImage11" imageUrl={category.icon} sizeWidth={52} />
      </span>
    </span>
    <span className="mt-3 line-clamp-2 text-center">{category.name}</span>
  </span>
)
