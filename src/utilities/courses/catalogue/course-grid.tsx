/*
 * Lays out a paged list of courses as cards in two columns. The list comes from the caller and is
 * handed to PagedListView, which calls back for each course to draw its card. A tap on a card
 * tracks the choice and then opens the course's page by its slug, while the category only travels
 * along for that page.
 */
import type { ReactNode } from 'react'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD } from '@/platform/format/money'
import type { Category } from '../../base/catalogue/category'
import { openPage } from '../../base/utility-pages'
import { type Course, pictureOf } from '../course'
import { LikeButton } from '../like-button'
import { trackChoice } from '../track-courses'
import type { CourseList } from './course-list'

interface CourseGridProps {
  /**
   * Owned by the page that made it, so two pages can show the same list with what it has already
   * loaded.
   */
  list: CourseList
  category: Category
  /**
   * Left out, it becomes NoCourses. A null is kept, since a default value replaces only undefined,
   * and then an empty list shows nothing.
   */
  empty?: ReactNode
}

/** Courses beside each other, two in a row. */
export const CourseGrid = ({ list, category, empty = <NoCourses /> }: CourseGridProps) => (
  <PagedListView
    list={list}
    columns={2}
    gap={12}
    className="p-12"
    empty={empty}
    loading={
      <div className="h-300">
        <CentredSpinner />
      </div>
    }
  >
    {(course) => <CourseCard course={course} category={category} />}
  </PagedListView>
)

export const NoCourses = () => (
  <div className="m-8 flex flex-col items-center gap-12 rounded-8 bg-white py-100 text-14 text-muted">
    <ImageEx url="assets/payment/course/no_result.svg" height={96} />
    Không tìm thấy kết quả phù hợp
  </div>
)

export function CourseCard({ course, category }: { course: Course; category: Category }) {
  // Subject, SKU and prices may be missing. The lines for subject and SKU then hold a no-break
  // space, which keeps their height, so that the cards of a row stay aligned.
  const { name, slug, subject, supplier, sku, price, originalPrice } = course
  const open = () => {
    trackChoice(course)
    void openPage('course', { slug, category })
  }
  // The title's button spreads its ::after over the whole article, which is why the article is
  // positioned: a tap anywhere opens the course. LikeButton is positioned too and comes later, so
  // it lies above that layer and gets its own taps.
  return (
    <article className="relative flex h-full flex-col overflow-hidden rounded-4 bg-white text-12 text-muted">
      <ImageEx url={pictureOf(course)} fit="cover" alignment="top" className="h-105 w-full" />
      <h3 className="m-10 h-[2lh] font-bold text-16 text-utility-ink leading-20">
        <button type="button" onClick={open} className="text-left after:absolute after:inset-0">
          <span className="line-clamp-2">{name}</span>
        </button>
      </h3>
      <p className="truncate px-10">{subject?.name ?? '\u00a0'}</p>
      <p className="truncate px-10">
        {supplier?.name} / {course.category?.name}
      </p>
      <p className="truncate px-10 pb-10">{sku === undefined ? '\u00a0' : `SKU ${sku}`}</p>
      <div className="mt-auto flex items-end justify-between p-10">
        <div>
          <p className="font-bold text-16 text-primary">{price !== undefined && formatCurrencyD(price)}</p>
          <s>{originalPrice !== undefined && formatCurrencyD(originalPrice)}</s>
        </div>
        <LikeButton course={course} className="relative -m-8" />
      </div>
    </article>
  )
}
