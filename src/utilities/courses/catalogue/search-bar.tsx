/*
 * Frames whatever field it is given in the bar and, if it gets a category, adds a button that
 * opens the list of subjects. A page that is already about one subject leaves the category out and
 * so has no such button.
 */
import type { ReactNode } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import type { Category } from '../../base/catalogue/category'
import { openPage } from '../../base/utility-pages'

/**
 * Shared by the home's button and the real fields.
 */
export const searchHint = 'Nhập từ khóa tìm kiếm'

/** The red bar above courses: a field, and the way to the subjects. */
export const SearchBar = ({ children, category }: { children: ReactNode; category?: Category }) => (
  <div className="flex items-center gap-8 bg-primary px-12 py-8">
    {children}
    {category && (
      <BouncingButton
        scaleFactor={0.9}
        onPressed={() => void openPage('courseCategories', { category })}
        className="flex shrink-0 flex-col items-center px-4 text-11 text-white"
      >
        <ImageEx url="assets/payment/course/cate_icon.svg" width={24} height={24} />
        Danh mục
      </BouncingButton>
    )}
  </div>
)
