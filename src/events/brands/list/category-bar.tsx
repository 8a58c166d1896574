import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import type { BrandCategory } from '../brand-api'
import { openCategory } from './open-category'

interface CategoryBarProps {
  categories: readonly BrandCategory[] | undefined
  /** They couldn't be loaded. */
  onRetry?: (() => void) | undefined
}

/** The categories in a row: each opens its own page, "all" is this one. */
export const CategoryBar = ({ categories, onRetry }: CategoryBarProps) => (
  <nav
    aria-label="Danh mục"
    className="flex h-42 shrink-0 overflow-x-auto bg-white pr-40 shadow-[inset_0_-2px_var(--color-line)] [scrollbar-width:none]"
  >
    {categories?.map(({ id, label }) => (
      <button
        key={id}
        type="button"
        aria-current={id === 0 ? 'page' : undefined}
        className="shrink-0 border-transparent border-b-2 px-15 font-medium aria-[current]:border-brand aria-[current]:text-brand"
        onClick={() => id !== 0 && openCategory(id)}
      >
        {label}
      </button>
    )) ??
      (onRetry && (
        <button type="button" className="px-17" onClick={onRetry}>
          Không tải được danh mục. <b className="font-medium text-info">Thử lại</b>
        </button>
      )) ??
      ['w-1/4', 'w-1/2', 'w-1/5'].map((width) => (
        <span key={width} className={`flex items-center px-15 ${width}`}>
          <ShimmerContainer className="h-14 w-full rounded-full" highlightColor="#f5f5f5" />
        </span>
      ))}
  </nav>
)
